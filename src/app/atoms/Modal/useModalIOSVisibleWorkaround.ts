import { useIsSplashScreenHiddenForGood } from '~/core/splash/splashScreenState';
import { os } from '~/platform/os';

/** iOS shows one such window at a time, and the splash screen is one: a dialog waits until it is gone. */
export function useModalIOSVisibleWorkaround(visible: boolean) {
  const isSplashScreenHiddenForGood = useIsSplashScreenHiddenForGood();
  return visible && (os === 'android' || isSplashScreenHiddenForGood);
}
