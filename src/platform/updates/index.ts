import Constants from 'expo-constants';
import { Directory, Paths } from 'expo-file-system';
import * as Updates from 'expo-updates';
import { os } from '~/platform/os';
import { storage } from '~/platform/storage';
import type * as types from './types';

const LAST_RUN_KEY = 'updates.lastRun';

let isFirstRun: Promise<boolean> | undefined;

/** Asked once in a run, as it keeps the answer for the next one. */
async function isNew(label: string) {
  const last = await storage.getItem(LAST_RUN_KEY);
  if (last !== label) await storage.setItem(LAST_RUN_KEY, label);
  return last !== label;
}

export const getRunningUpdate: types.GetRunningUpdate = async () => {
  const label = Updates.updateId;
  if (Updates.isEmbeddedLaunch || !label) return null;
  // The label matters more than a store that can't be read.
  isFirstRun ??= isNew(label).catch(() => false);
  return { label, description: Constants.expoConfig?.description, isFirstRun: await isFirstRun };
};

/** The installed update could not start, so the app runs the scripts it was built with. */
export const hasUpdateFailed = Updates.isEmergencyLaunch;

export const isUpdatePending: types.IsUpdatePending = () => Updates.latestContext.isUpdatePending;

/** The package itself offers no way. At a start without its folder it begins anew. */
export const clearUpdates: types.ClearUpdates = async () => {
  const place = os === 'ios' ? [Paths.document.parentDirectory, 'Library/Application Support'] : [Paths.document];
  const folder = new Directory(...place, '.expo-internal');
  if (folder.exists) folder.delete();
};

/** The server may also call the app back to the scripts it was built with. */
export const hasNewUpdate: types.HasNewUpdate = async () => {
  const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
  return isAvailable || isRollBackToEmbedded;
};

export const downloadUpdate: types.DownloadUpdate = async () => {
  await Updates.fetchUpdateAsync();
};

export const useDownloadProgress: types.UseDownloadProgress = () => Updates.useUpdates().downloadProgress;
