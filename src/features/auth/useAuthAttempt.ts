import { atom, useAtomValue, useStore } from 'jotai';
import { useCallback } from 'react';

const isAttemptRunning = atom(false);

/**
 * Runs one attempt to sign in or up at a time, over all pages: the user may leave one whose answer is slow, and a second
 * attempt would mix up its user with the first one's.
 */
export function useAuthAttempt() {
  const store = useStore();

  const run = useCallback(
    async (attempt: () => Promise<unknown>) => {
      if (store.get(isAttemptRunning)) return;
      store.set(isAttemptRunning, true);
      try {
        await attempt();
      } finally {
        store.set(isAttemptRunning, false);
      }
    },
    [store],
  );

  return { run, isLoading: useAtomValue(isAttemptRunning) };
}
