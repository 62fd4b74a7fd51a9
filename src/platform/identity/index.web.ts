import {
  type Auth,
  beforeAuthStateChanged,
  browserLocalPersistence,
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
  // Safari's IndexedDB sometimes gives the library no answer at a start.
  const auth = initializeAuth(app, { persistence: browserLocalPersistence });
  restartForOthers(auth);
  return auth;
});
