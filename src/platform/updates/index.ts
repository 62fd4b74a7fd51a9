import * as Updates from 'expo-updates';
import type { GetRunningUpdate } from './types';

export const getRunningUpdate: GetRunningUpdate = async () =>
  Updates.isEmbeddedLaunch || !Updates.updateId ? null : { label: Updates.updateId };
