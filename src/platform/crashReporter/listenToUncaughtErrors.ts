import type { ListenToUncaughtErrors } from './types';

const MAX_DELAY_MS = 1000;

export const listenToUncaughtErrors: ListenToUncaughtErrors = ({ onError, onCrash }) => {
  const handleNext = ErrorUtils.getGlobalHandler();

  ErrorUtils.setGlobalHandler((error, isFatal) => {
    if (!isFatal) {
      onError(error);
      handleNext(error, isFatal);
      return;
    }
    // The next handler ends the app, and with it every write under way.
    const limit = new Promise<void>(resolve => setTimeout(resolve, MAX_DELAY_MS));
    void Promise.race([onCrash(error), limit]).finally(() => handleNext(error, isFatal));
  });
};
