import { Accelerometer } from 'expo-sensors';
import { useSyncExternalStore } from 'react';
import { Dimensions, Platform } from 'react-native';
import type { DeviceOrientation } from './types';

/** How much of its weight, from 0 to 1, a phone must lie on one side for that side to count. */
const LYING = 0.75;
const INTERVAL_MS = 250;

/** The system reports the pull of the earth on iOS, and what holds against it on Android. */
const sign = Platform.OS === 'ios' ? -1 : 1;

let lyingOrientation: DeviceOrientation = 'LANDSCAPE-LEFT';

/** Tells how the phone is held, again and again. Gives the function that ends it. */
export function followOrientation(listener: (orientation: DeviceOrientation) => void) {
  Accelerometer.setUpdateInterval(INTERVAL_MS);
  const subscription = Accelerometer.addListener(({ x }) => {
    if (Math.abs(x) < LYING) listener('PORTRAIT');
    else listener(x * sign > 0 ? 'LANDSCAPE-LEFT' : 'LANDSCAPE-RIGHT');
  });
  return () => subscription.remove();
}

const subscribe = (onChange: () => void) =>
  followOrientation(orientation => {
    if (orientation === 'PORTRAIT') return;
    lyingOrientation = orientation;
    onChange();
  });

/** In dp. */
const SMALLEST_LARGE_SCREEN = 600;
const ANDROID_16 = 36;

/** Tablets turn the app as they are held, although it asks to stay upright: iPads, and large Android screens since 16. */
function turnsApp() {
  if (Platform.OS === 'ios') return Platform.isPad;
  const { width, height } = Dimensions.get('screen');
  return Number(Platform.Version) >= ANDROID_16 && Math.min(width, height) >= SMALLEST_LARGE_SCREEN;
}

/**
 * How the phone lies, for what is watched lying although the app itself stays upright. Held upright, it counts as lying
 * as it did last. A device that turns the app by itself never counts as lying.
 */
export const useLyingOrientation = () =>
  useSyncExternalStore(subscribe, () => (turnsApp() ? 'PORTRAIT' : lyingOrientation));
