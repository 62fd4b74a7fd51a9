import { reloadAppAsync } from 'expo';
import { clearInitialURL } from 'expo-linking';
import { reloadAsync } from 'expo-updates';

/** Starts the scripts anew, with whoever is signed in now. The link that started the app isn't opened again. */
export async function restartApp() {
  clearInitialURL();
  // In development there are no updates, and their package refuses.
  await (__DEV__ ? reloadAppAsync() : reloadAsync());
}
