import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/**
 * To be called when the scripts start. By itself the picture that the system shows while they load would go before the
 * stored state is back, when there is nothing to show yet.
 */
export const keepLaunchScreen = () => void preventAutoHideAsync();

/** Fades it out. Without effect once it is gone. */
export function hideLaunchScreen() {
  setOptions({ fade: true });
  hide();
}
