import { useRef, useState } from 'react';

/** Runs an action unless an earlier one is still running: a double press, or button and keyboard together, send once. */
export function useOneAtATime() {
  const isRunning = useRef(false);
  const [isLoading, setIsLoading] = useState(false);

  async function run(action: () => Promise<unknown>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsLoading(true);
    try {
      await action();
    } finally {
      isRunning.current = false;
      setIsLoading(false);
    }
  }

  return { run, isLoading };
}
