/*
 * Shares through the browser's sheet, or copies the text where there is none.
 */
import type { Share } from './types';

/**
 * Closing the sheet rejects with an `AbortError`. That is an answer, while other failures go to
 * the caller.
 */
const wasClosed = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

export const share: Share = {
  async open({ title, message, url }) {
    if (!navigator.share) {
      // Absent parts are dropped, so a lone link gets no leading space.
      await navigator.clipboard.writeText([message, url].filter(Boolean).join(' '));
      return { isShared: true, isCopied: true };
    }
    try {
      await navigator.share({ title, text: message, url });
      return { isShared: true };
    } catch (error) {
      if (!wasClosed(error)) throw error;
      return { isShared: false };
    }
  },
};
