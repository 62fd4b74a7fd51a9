import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

// By itself it would go before the stored state is back, when there is nothing to show yet.
void preventAutoHideAsync();

/** Fades out the picture that the system shows while the scripts load. Without effect once it is gone. */
export function hideLaunchScreen() {
  setOptions({ fade: true });
  hide();
}
