import { Accelerometer } from 'expo-sensors';
import { useSyncExternalStore } from 'react';
import { Platform } from 'react-native';
import type { DeviceOrientation } from './types';

/** How much of its weight, from 0 to 1, a phone must lie on one side for that side to count. */
const LYING = 0.75;
const INTERVAL_MS = 250;

/** The system reports the pull of the earth on iOS, and what holds against it on Android. */
const sign = Platform.OS === 'ios' ? -1 : 1;

let lyingOrientation: DeviceOrientation = 'LANDSCAPE-LEFT';

function subscribe(onChange: () => void) {
  Accelerometer.setUpdateInterval(INTERVAL_MS);
  const subscription = Accelerometer.addListener(({ x }) => {
    if (Math.abs(x) < LYING) return;
    lyingOrientation = x * sign > 0 ? 'LANDSCAPE-LEFT' : 'LANDSCAPE-RIGHT';
    onChange();
  });
  return () => subscription.remove();
}

/**
 * How the phone lies, for what is watched lying although the app itself stays upright. Held upright, it counts as lying
 * as it did last.
 */
export const useLyingOrientation = () => useSyncExternalStore(subscribe, () => lyingOrientation);
