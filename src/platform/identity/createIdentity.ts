import { type FirebaseApp, initializeApp } from 'firebase/app';
import {
  type Auth,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  FacebookAuthProvider,
  fetchSignInMethodsForEmail,
  GoogleAuthProvider,
  getAdditionalUserInfo,
  OAuthProvider,
  onAuthStateChanged,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  type User,
  type UserCredential,
} from 'firebase/auth';
import { env } from '~/platform/env';
import type { Identity, IdentityUser, SignIn, SocialCredential } from './types';

const toIdentityUser = (user: User): IdentityUser => ({
  uid: user.uid,
  email: user.email,
  providerIds: user.providerData.map(({ providerId }) => providerId),
});

const toSignIn = (credential: UserCredential): SignIn => ({
  user: toIdentityUser(credential.user),
  isNewUser: getAdditionalUserInfo(credential)?.isNewUser ?? false,
});

function toFirebaseCredential(credential: SocialCredential) {
  switch (credential.providerId) {
    case 'google.com':
      return GoogleAuthProvider.credential(credential.idToken);
    case 'apple.com':
      return new OAuthProvider('apple.com').credential(credential);
    case 'facebook.com':
      return 'accessToken' in credential
        ? FacebookAuthProvider.credential(credential.accessToken)
        : new OAuthProvider('facebook.com').credential(credential);
  }
}

/**
 * At each start the library asks the service about the user whom the device remembers: it waits up to a minute for the
 * answer, and signs them out when the service is down. Here the device is believed. Whoever is gone gets no new token.
 */
function trustDevice(auth: Auth) {
  Object.assign(auth, { reloadAndSetCurrentUserOrClear: Reflect.get(auth, 'directlySetCurrentUser') });
}

/** The library revokes access tokens only. The emulator has none to revoke. */
async function revokeAppleToken(code: string, idToken: string | undefined) {
  if (env.FIREBASE_AUTH_EMULATOR_URL) return;
  const address = `https://identitytoolkit.googleapis.com/v2/accounts:revokeToken?key=${env.FIREBASE_API_KEY}`;
  const response = await fetch(address, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ providerId: 'apple.com', tokenType: 'CODE', token: code, idToken }),
  });
  if (!response.ok) throw new Error(`Revoking Apple's token failed with ${response.status}`);
}

/** Firebase's identity service, or its local emulator when the build names one. */
export function createIdentity(openAuth: (app: FirebaseApp) => Auth): Identity {
  const auth = openAuth(initializeApp({ apiKey: env.FIREBASE_API_KEY, projectId: env.FIREBASE_PROJECT_ID }));
  trustDevice(auth);
  if (env.FIREBASE_AUTH_EMULATOR_URL) {
    connectAuthEmulator(auth, env.FIREBASE_AUTH_EMULATOR_URL, { disableWarnings: true });
  }

  return {
    get currentUser() {
      return auth.currentUser && toIdentityUser(auth.currentUser);
    },
    whenReady: () => auth.authStateReady(),
    onStateChange: listener => onAuthStateChanged(auth, user => listener(user && toIdentityUser(user))),
    getToken: async ({ force } = {}) => (await auth.currentUser?.getIdToken(force)) ?? null,
    signInWithPassword: async (email, password) => toSignIn(await signInWithEmailAndPassword(auth, email, password)),
    signUpWithPassword: async (email, password) =>
      toSignIn(await createUserWithEmailAndPassword(auth, email, password)),
    signInWithCredential: async credential =>
      toSignIn(await signInWithCredential(auth, toFirebaseCredential(credential))),
    signInWithCustomToken: async token => toSignIn(await signInWithCustomToken(auth, token)),
    fetchSignInMethods: email => fetchSignInMethodsForEmail(auth, email),
    sendPasswordResetEmail: email => sendPasswordResetEmail(auth, email),
    getAppleUserId: () => auth.currentUser?.providerData.find(({ providerId }) => providerId === 'apple.com')?.uid,
    revokeAppleToken: async code => revokeAppleToken(code, await auth.currentUser?.getIdToken()),
    deleteCurrentUser: async () => auth.currentUser?.delete(),
    signOut: () => auth.signOut(),
  };
}
