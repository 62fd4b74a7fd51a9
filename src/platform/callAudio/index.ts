import CallManager from 'react-native-incall-manager';
import type { CallAudio } from './types';

export const callAudio: CallAudio = {
  // Without the permission the capture itself has failed.
  checkPermission: async () => {},
  start: () => CallManager.start({ media: 'video' }),
  stop: () => CallManager.stop(),
};
