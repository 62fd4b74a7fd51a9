import { randomUUID } from 'expo-crypto';
import { storage } from '~/platform/storage';

const KEY = 'installationId';

let known: Promise<string> | undefined;

async function readOrCreate() {
  const stored = await storage.getItem(KEY);
  if (stored) return stored;
  const created = randomUUID();
  await storage.setItem(KEY, created);
  return created;
}

/** A random id that this installation keeps. Fails when the device's store does; the next call tries again. */
export function getInstallationId() {
  known ??= readOrCreate().catch(error => {
    known = undefined;
    throw error;
  });
  return known;
}
