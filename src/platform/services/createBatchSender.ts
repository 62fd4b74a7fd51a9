import { AppState } from 'react-native';
import { isRefusal, postToService } from './postToService';

const BATCH_DELAY_MS = 250;
const BATCH_SIZE = 50;
const MAX_WAITING = 500;
/** Each next one is five times as long. */
const FIRST_RETRY_DELAY_MS = 1000;
const LONGEST_RETRY_DELAY_MS = 30_000;

/**
 * Sends entries to a service in the background, in order and in small batches. It starts switched off, and what is
 * added while it is off is never sent. Without a network the first entries wait for it; those that the service refuses
 * are given up: the app has no use for that failure.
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
      const isDecided = await postToService(path, batch).then(() => true, isRefusal);
      if (isDecided) {
        entries.splice(0, batch.length);
        failures = 0;
      } else {
        await pause(Math.min(FIRST_RETRY_DELAY_MS * 5 ** failures++, LONGEST_RETRY_DELAY_MS));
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
      // There the phone stops the clock, and may end the app.
      if (AppState.currentState === 'background') endPause();
    },

    /** Sends what waits without further delay. */
    flush: () => endPause(),
  };
}
