import { postToService } from './postToService';

const BATCH_DELAY_MS = 250;
const BATCH_SIZE = 50;
const MAX_WAITING = 500;
const RETRY_DELAYS_MS = [1000, 5000, 20_000];

/**
 * Sends entries to a service in the background, in order and in small batches. It starts switched off, and what is
 * added while it is off is never sent. What a service doesn't take after some tries is given up: the app has no use
 * for that failure.
 */
export function createBatchSender(path: string) {
  /** Absent while switched off. Each time it is switched on it gets a new list, so that older sending ends. */
  let waiting: unknown[] | undefined;
  let endPause = () => {};

  function pause(delay: number) {
    return new Promise<void>(resolve => {
      endPause = resolve;
      setTimeout(resolve, delay);
    });
  }

  async function sendAll(entries: unknown[]) {
    let failures = 0;
    await pause(BATCH_DELAY_MS);
    while (entries === waiting && entries.length > 0) {
      const batch = entries.slice(0, BATCH_SIZE);
      try {
        await postToService(path, batch);
        entries.splice(0, batch.length);
        failures = 0;
      } catch {
        if (failures < RETRY_DELAYS_MS.length) await pause(RETRY_DELAYS_MS[failures++]);
        else entries.length = 0;
      }
    }
  }

  return {
    setEnabled(isEnabled: boolean) {
      if (isEnabled) waiting ??= [];
      else waiting = undefined;
    },

    add(entry: Record<string, unknown>) {
      if (!waiting || waiting.length >= MAX_WAITING) return;
      waiting.push({ ...entry, at: new Date().toISOString() });
      if (waiting.length === 1) void sendAll(waiting);
    },

    /** Sends what waits without further delay. */
    flush: () => endPause(),
  };
}
