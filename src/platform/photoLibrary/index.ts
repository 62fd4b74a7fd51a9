import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';
import type { PhotoLibrary } from './types';

/** Since then adding a photo needs no permission, and some versions refuse the one that would be asked for. */
const ANDROID_11 = 30;

export const photoLibrary: PhotoLibrary = {
  async requestPermission() {
    if (Platform.OS === 'android' && Number(Platform.Version) >= ANDROID_11) return true;
    const { granted } = await requestPermissionsAsync(true);
    return granted;
  },
  async savePhoto(address) {
    await Asset.create(address);
  },
};
