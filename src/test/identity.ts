import type { Identity, IdentityUser, SignIn } from '~/platform/identity/types';
import { makeUnsignedToken } from '../../backend/graphql/identity';

let currentUser: IdentityUser | null = null;
const listeners = new Set<(user: IdentityUser | null) => void>();

/** Signs somebody in, or out, as an earlier run of the app would have left it. */
export function setIdentityUser(user: IdentityUser | null) {
  currentUser = user;
  for (const listener of [...listeners]) listener(user);
}

async function signIn(email: string | null, providerId: string): Promise<SignIn> {
  const user = { uid: 'ada', email, providerIds: [providerId] };
  setIdentityUser(user);
  return { user, isNewUser: false };
}

/** Stands in for the identity service: it knows "ada" only, and believes whatever she signs in with. */
export const identity: Identity = {
  get currentUser() {
    return currentUser;
  },
  whenReady: async () => {},
  onStateChange(listener) {
    listeners.add(listener);
    queueMicrotask(() => listeners.has(listener) && listener(currentUser));
    return () => void listeners.delete(listener);
  },
  getToken: async () => currentUser && makeUnsignedToken({ uid: currentUser.uid }),
  signInWithPassword: email => signIn(email, 'password'),
  signUpWithPassword: async email => ({ ...(await signIn(email, 'password')), isNewUser: true }),
  signInWithCredential: ({ providerId }) => signIn('ada@halvora.example', providerId),
  signInWithCustomToken: () => signIn('ada@halvora.example', 'password'),
  fetchSignInMethods: async () => ['password'],
  sendPasswordResetEmail: async () => {},
  getAppleUserId: () => undefined,
  revokeAppleToken: async () => {},
  deleteCurrentUser: async () => setIdentityUser(null),
  signOut: async () => setIdentityUser(null),
};
