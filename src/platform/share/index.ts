import NativeShare from 'react-native-share';
import { os } from '~/platform/os';
import type { Share } from './types';

export const share: Share = {
  async open(content) {
    const { success, message } = await NativeShare.open({ ...content, failOnCancel: false });
    return { isShared: success, activityType: os === 'ios' ? message : undefined };
  },
};
