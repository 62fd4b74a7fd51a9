import { createRequestQueue } from '../createRequestQueue';

export type SnackbarRequest = {
  kind: 'error' | 'success' | 'info';
  /** A sign before the text. */
  icon?: string;
  text: string;
  textColor: string;
  backgroundColor: string;
  numberOfLines: number;
  /** Milliseconds. */
  duration: number;
  action?: { text: string; textColor: string; onPress: () => void };
  /** Leave it on the page when a dialog opens above it, on Android. */
  shouldForceDisplayOnMainView?: boolean;
};

export const LONG_DURATION = 4000;

/** Drawn by the app's `SnackbarHost`, one after the other. */
export const snackbarRequests = createRequestQueue<SnackbarRequest>();

let held: SnackbarRequest[] | undefined;

export const snackbar = {
  /** Ten requests that fail together are one lost connection: what is being said isn't said again. */
  show(request: SnackbarRequest) {
    const waiting = held ?? snackbarRequests.get();
    if (waiting.some(({ text }) => text === request.text)) return;
    if (held) held.push(request);
    else snackbarRequests.add(request);
  },
  /** From now on requests wait for `release`. */
  hold() {
    held ??= [];
  },
  release() {
    const waiting = held ?? [];
    held = undefined;
    waiting.forEach(snackbarRequests.add);
  },
};
