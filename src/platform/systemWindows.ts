import { createRequestQueue } from './createRequestQueue';

/** How long iOS takes to fade a window out, or slide it away. */
export const WINDOW_CLOSING_MS = 600;

/** The system's own windows that lie over the app: share sheets, the camera, the photo picker. */
export const systemWindows = createRequestQueue<object>();

/** Keeps such a window among them until it has closed. Its answer comes as it begins to. */
export async function showSystemWindow<Answer>(answer: Promise<Answer>) {
  systemWindows.add(answer);
  try {
    return await answer;
  } finally {
    setTimeout(() => systemWindows.remove(answer), WINDOW_CLOSING_MS);
  }
}
