import type {
  ClearUpdates,
  DownloadUpdate,
  GetRunningUpdate,
  HasNewUpdate,
  IsUpdatePending,
  UseDownloadProgress,
} from './types';

// A page is always what its server has.

export const getRunningUpdate: GetRunningUpdate = async () => null;
export const hasUpdateFailed = false;
export const isUpdatePending: IsUpdatePending = () => false;
export const clearUpdates: ClearUpdates = async () => {};
export const hasNewUpdate: HasNewUpdate = async () => false;
export const downloadUpdate: DownloadUpdate = async () => {};
export const useDownloadProgress: UseDownloadProgress = () => undefined;
