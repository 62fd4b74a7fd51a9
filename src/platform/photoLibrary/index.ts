import { Asset, requestPermissionsAsync } from 'expo-media-library';
import type { PhotoLibrary } from './types';

export const photoLibrary: PhotoLibrary = {
  async requestPermission() {
    const { granted } = await requestPermissionsAsync(true);
    return granted;
  },
  async savePhoto(address) {
    await Asset.create(address);
  },
};
