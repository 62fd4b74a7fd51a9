import type { GetRunningUpdate } from './types';

/** A page is always what its server has. */
export const getRunningUpdate: GetRunningUpdate = async () => null;
