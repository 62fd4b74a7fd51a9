import type { Persistence, ReactNativeAsyncStorage } from 'firebase/auth';

/** The phones' build of the package has it, its types leave it out. */
declare module 'firebase/auth' {
  export function getReactNativePersistence(storage: ReactNativeAsyncStorage): Persistence;
}
