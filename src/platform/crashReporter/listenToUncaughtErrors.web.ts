import type { ListenToUncaughtErrors } from './types';

/** A page outlives its errors, so none of them is a crash. */
export const listenToUncaughtErrors: ListenToUncaughtErrors = ({ onError }) => {
  window.addEventListener('error', event => onError(event.error ?? event.message));
  window.addEventListener('unhandledrejection', event => onError(event.reason));
};
