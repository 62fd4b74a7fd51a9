import type { GetDiskSpace } from './types';

/** A page knows its own share only. */
export const getDiskSpace: GetDiskSpace = () => undefined;
