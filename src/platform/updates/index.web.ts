import type * as types from './types';

// A page is always what its server has.

export const getRunningUpdate: types.GetRunningUpdate = async () => null;
export const hasUpdateFailed = false;
export const isUpdatePending: types.IsUpdatePending = () => false;
export const clearUpdates: types.ClearUpdates = async () => {};
export const hasNewUpdate: types.HasNewUpdate = async () => false;
export const downloadUpdate: types.DownloadUpdate = async () => {};
export const useDownloadProgress: types.UseDownloadProgress = () => undefined;
