import * as Updates from 'expo-updates';
import type { DownloadUpdate, GetRunningUpdate, HasNewUpdate, UseDownloadProgress } from './types';

export const getRunningUpdate: GetRunningUpdate = async () =>
  Updates.isEmbeddedLaunch || !Updates.updateId ? null : { label: Updates.updateId };

/** The installed update could not start, so the app runs the scripts it was built with. */
export const hasUpdateFailed = Updates.isEmergencyLaunch;

/** The server may also call the app back to the scripts it was built with. */
export const hasNewUpdate: HasNewUpdate = async () => {
  const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
  return isAvailable || isRollBackToEmbedded;
};

export const downloadUpdate: DownloadUpdate = async () => {
  await Updates.fetchUpdateAsync();
};

export const useDownloadProgress: UseDownloadProgress = () => Updates.useUpdates().downloadProgress;
