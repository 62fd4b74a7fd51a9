import { Share as SystemShare } from 'react-native';
import { os } from '~/platform/os';
import type { Share } from './types';

export const share: Share = {
  available: true,
  async open({ title, message, url }) {
    // Android shares texts only.
    const text = os === 'android' ? [message, url].filter(Boolean).join('\n') : message;
    await SystemShare.share(url ? { title, message: text, url } : { title, message: text ?? '' });
  },
};
