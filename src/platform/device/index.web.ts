import * as ExpoDevice from 'expo-device';
import { isLaptop } from '~/platform/layout/isLaptop';
import type { Device } from './types';

/** Shorter sides from here on are laid out like a tablet's. */
const TABLET_SIZE = 600;

const isTablet = !isLaptop && Math.min(window.innerWidth, window.innerHeight) >= TABLET_SIZE;

/** Only some browsers tell how much memory their scripts use. */
function getUsedMemory() {
  const memory: unknown = Reflect.get(performance, 'memory');
  const used: unknown = memory instanceof Object ? Reflect.get(memory, 'usedJSHeapSize') : undefined;
  return typeof used === 'number' ? used : undefined;
}

export const device: Device = {
  systemName: ExpoDevice.osName || undefined,
  systemVersion: ExpoDevice.osVersion || undefined,
  brand: ExpoDevice.manufacturer ?? undefined,
  modelName: ExpoDevice.modelName ?? undefined,
  type: ExpoDevice.deviceType === ExpoDevice.DeviceType.DESKTOP ? 'desktop' : isTablet ? 'tablet' : 'phone',
  isTablet,
  getUserAgent: async () => navigator.userAgent,
  getMemory: async () => ({ used: getUsedMemory(), maximum: ExpoDevice.totalMemory ?? undefined }),
  getFirstInstallTime: async () => undefined,
};
