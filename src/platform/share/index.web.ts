import type { Share } from './types';

const wasClosed = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

export const share: Share = {
  available: 'share' in navigator,
  async open({ title, message, url }) {
    if (!share.available) throw new Error('This browser has no share sheet');
    try {
      await navigator.share({ title, text: message, url });
    } catch (error) {
      if (!wasClosed(error)) throw error;
    }
  },
};
