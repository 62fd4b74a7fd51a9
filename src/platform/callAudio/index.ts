import { requireOptionalNativeModule } from 'expo';
import type { CallAudio } from './types';

/** In `modules/call-audio`. */
const native = requireOptionalNativeModule<{ start(): Promise<void>; stop(): Promise<void> }>('CallAudio');

export const callAudio: CallAudio = {
  // Without the permission the capture itself has failed.
  checkPermission: async () => {},
  start: () => void native?.start(),
  stop: () => void native?.stop(),
};
