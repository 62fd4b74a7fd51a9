import { Paths } from 'expo-file-system';
import type { GetDiskSpace } from './types';

export const getDiskSpace: GetDiskSpace = () => ({ total: Paths.totalDiskSpace, free: Paths.availableDiskSpace });
