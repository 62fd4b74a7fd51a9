import {
  type Auth,
  beforeAuthStateChanged,
  indexedDBLocalPersistence,
  initializeAuth,
  onAuthStateChanged,
  type User,
} from 'firebase/auth';
import { restartApp } from '~/platform/updates/restartApp';
import { createIdentity } from './createIdentity';

/**
 * Tabs share who is signed in. When another tab has changed that, this one still shows the last user, and begins anew.
 * The library announces only a tab's own changes beforehand.
 */
function restartForOthers(auth: Auth) {
  const uidOf = (user: User | null) => user?.uid ?? 'nobody';
  let expected: string | undefined;
  beforeAuthStateChanged(auth, user => {
    expected = uidOf(user);
  });
  onAuthStateChanged(auth, user => {
    expected ??= uidOf(user);
    if (uidOf(user) !== expected) void restartApp();
  });
}

export const identity = createIdentity(app => {
  const auth = initializeAuth(app, { persistence: indexedDBLocalPersistence });
  restartForOthers(auth);
  return auth;
});
