import AsyncStorage from 'expo-sqlite/kv-store';
import { getReactNativePersistence, initializeAuth } from 'firebase/auth';
import { createIdentity } from './createIdentity';

export const identity = createIdentity(app =>
  initializeAuth(app, { persistence: getReactNativePersistence(AsyncStorage) }),
);
