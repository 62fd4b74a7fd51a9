import { createRequestQueue } from '../createRequestQueue';

export type SnackbarRequest = {
  text: string;
  textColor: string;
  backgroundColor: string;
  numberOfLines: number;
  /** Milliseconds. */
  duration: number;
  action?: { text: string; textColor: string; onPress: () => void };
  /** Show it on the main view even above a dialog. */
  shouldForceDisplayOnMainView?: boolean;
};

export const LONG_DURATION = 4000;

/** Drawn by the app's `SnackbarHost`, one after the other. */
export const snackbarRequests = createRequestQueue<SnackbarRequest>();

let held: SnackbarRequest[] | undefined;

export const snackbar = {
  show(request: SnackbarRequest) {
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
