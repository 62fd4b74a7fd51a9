import { File } from 'expo-file-system';
import type { ToFormFile } from './types';

export const toFormFile: ToFormFile = async ({ uri }) => new File(uri);
