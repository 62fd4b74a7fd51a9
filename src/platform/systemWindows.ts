import { createRequestQueue } from './createRequestQueue';

/** How long iOS takes to fade a window out, or slide it away. */
export const WINDOW_CLOSING_MS = 600;

/** The system's own windows that lie over the app: share sheets, the camera, the photo picker. */
export const systemWindows = createRequestQueue<object>();

let dialogMovedAt = Number.NEGATIVE_INFINITY;
/** For iOS: it opens nothing else while one of the app's dialogs opens or closes, and never answers who asked. */
export function noteDialogMove() {
  dialogMovedAt = performance.now();
}

/**
 * Opens such a window and keeps it among them until it has closed. Its answer comes as it begins to. Where no dialog
 * moves it opens at once: a browser allows it only during a press.
 */
export async function showSystemWindow<Answer>(open: () => Promise<Answer>) {
  systemWindows.add(open);
  try {
    const getDelay = () => dialogMovedAt + WINDOW_CLOSING_MS - performance.now();
    while (getDelay() > 0) await new Promise(resolve => setTimeout(resolve, getDelay()));
    return await open();
  } finally {
    setTimeout(() => systemWindows.remove(open), WINDOW_CLOSING_MS);
  }
}
