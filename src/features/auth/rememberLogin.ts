import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { storage } from '~/platform/storage';

/** Whoever has been signed in here is asked to sign in the next time, not to sign up. */
export function rememberLogin() {
  storage
    .setItem(AsyncStorageKey.lastLoginDate, new Date().toISOString())
    .catch(error => console.warn('The login date could not be stored', error));
}
