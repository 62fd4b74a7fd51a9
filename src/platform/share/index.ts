/*
 * Opens the native share sheet through `showSystemWindow` and turns its outcome into a
 * `ShareResult`. Pictures go the same way with a fixed MIME type.
 */
import NativeShare, { type ShareOptions } from 'react-native-share';
import { os } from '~/platform/os';
import { showSystemWindow } from '~/platform/systemWindows';
import type { Share } from './types';

async function open(options: ShareOptions) {
  // Without `failOnCancel` a closed sheet gives `success: false` instead of an error.
  const { success, message } = await showSystemWindow(() => NativeShare.open({ ...options, failOnCancel: false }));
  return { isShared: success, activityType: os === 'ios' ? message : undefined };
}

export const share: Share = {
  open,
  openPicture: url => open({ url, type: 'image/png' }),
};
