import AsyncStorage from 'expo-sqlite/kv-store';
import type { Storage } from './types';

export const storage: Storage = {
  getItem: key => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: async key => {
    await AsyncStorage.removeItem(key);
  },
  // The package's own call takes a second connection, which locks out whatever else is being written.
  multiRemove: async keys => {
    await Promise.all(keys.map(key => AsyncStorage.removeItem(key)));
  },
  getAllKeys: () => AsyncStorage.getAllKeys(),
  clear: async () => {
    await AsyncStorage.clear();
  },
  alone: task => task(),
};
