import { getAndroidId, getInstallationTimeAsync, getIosIdForVendorAsync } from 'expo-application';
import Constants from 'expo-constants';
import * as ExpoDevice from 'expo-device';
import { os } from '~/platform/os';
import type { Device, DeviceType } from './types';

const types: Partial<Record<ExpoDevice.DeviceType, DeviceType>> = {
  [ExpoDevice.DeviceType.PHONE]: 'phone',
  [ExpoDevice.DeviceType.TABLET]: 'tablet',
  [ExpoDevice.DeviceType.DESKTOP]: 'desktop',
  [ExpoDevice.DeviceType.TV]: 'tv',
};

const type = types[ExpoDevice.deviceType ?? ExpoDevice.DeviceType.UNKNOWN];

let id: string | undefined;

async function readId() {
  id = (os === 'android' ? getAndroidId() : await getIosIdForVendorAsync()) ?? undefined;
}

readId().catch(error => console.warn('Unable to read the device id', error));

export const device: Device = {
  systemName: ExpoDevice.osName ?? undefined,
  systemVersion: ExpoDevice.osVersion ?? undefined,
  apiLevel: ExpoDevice.platformApiLevel ?? undefined,
  brand: ExpoDevice.brand ?? undefined,
  modelId: (os === 'android' ? ExpoDevice.designName : ExpoDevice.modelId) ?? undefined,
  modelName: ExpoDevice.modelName ?? undefined,
  type,
  isTablet: type === 'tablet',
  get id() {
    return id;
  },
  getUserAgent: async () => (await Constants.getWebViewUserAgentAsync()) ?? undefined,
  getMemory: async () => ({
    maximum: os === 'android' ? await ExpoDevice.getMaxMemoryAsync() : (ExpoDevice.totalMemory ?? undefined),
  }),
  getFirstInstallTime: async () => (await getInstallationTimeAsync()).getTime(),
};
