import { PermissionsAndroid, Platform } from 'react-native';
import CallManager from 'react-native-incall-manager';
import type { CallAudio } from './types';

/** Since then Android asks before an app may use headphones without a cable. */
const ANDROID_12 = 31;

export const callAudio: CallAudio = {
  async checkPermission() {
    const { RECORD_AUDIO, BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS;
    if (!(await PermissionsAndroid.check(RECORD_AUDIO))) throw new Error('The microphone may not be used');
    // Refused, the call is heard from the loudspeaker.
    if (Number(Platform.Version) >= ANDROID_12) await PermissionsAndroid.request(BLUETOOTH_CONNECT);
  },
  start: () => CallManager.start({ media: 'video' }),
  stop: () => CallManager.stop(),
};
