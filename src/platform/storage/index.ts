import AsyncStorage from 'expo-sqlite/kv-store';
import type { Storage } from './types';

export const storage: Storage = {
  getItem: key => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: async key => {
    await AsyncStorage.removeItem(key);
  },
  multiRemove: keys => AsyncStorage.multiRemove(keys),
  getAllKeys: () => AsyncStorage.getAllKeys(),
  clear: async () => {
    await AsyncStorage.clear();
  },
};
