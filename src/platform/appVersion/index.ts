import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import type { AppVersion } from './types';

export const appVersion: AppVersion = {
  version: nativeApplicationVersion ?? '',
  build: Number(nativeBuildVersion),
};
