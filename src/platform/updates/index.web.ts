import type { DownloadUpdate, GetRunningUpdate, HasNewUpdate, UseDownloadProgress } from './types';

// A page is always what its server has.

export const getRunningUpdate: GetRunningUpdate = async () => null;
export const hasUpdateFailed = false;
export const hasNewUpdate: HasNewUpdate = async () => false;
export const downloadUpdate: DownloadUpdate = async () => {};
export const useDownloadProgress: UseDownloadProgress = () => undefined;
