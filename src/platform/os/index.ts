import { Platform } from 'react-native';
import type { OS } from './types';

/** The phone system that the app behaves as. */
export const os: OS = Platform.OS === 'android' ? 'android' : 'ios';
