import { reloadAsync } from 'expo-updates';

/** Starts the scripts anew, with whoever is signed in now. */
export const restartApp = () => reloadAsync();
