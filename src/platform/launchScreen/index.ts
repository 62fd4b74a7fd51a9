import { hide, setOptions } from 'expo-splash-screen';

/** Fades out the picture that the system shows while the scripts load. Without effect once it is gone. */
export function hideLaunchScreen() {
  setOptions({ fade: true });
  hide();
}
