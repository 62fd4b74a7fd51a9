import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { identity } from '~/platform/identity';
import type { SocialCredential } from '~/platform/identity/types';
import { socialSignIn } from '~/platform/socialSignIn';
import { getAuthCode, getEmail } from './authErrors';

type Options = {
  /** From a provider that the user has been to already. */
  credential?: SocialCredential;
};

/** Sends the user to the provider, which vouches for them. The identity service knows nothing of it yet. */
export async function signInWithSocialLogin(kind: AuthProviderKind) {
  if (kind === AuthProviderKind.Password) throw new Error('Not handled');
  return socialSignIn.signIn(kind);
}

/** Signs in to the identity service. A credential that has grown too old sends the user to the provider once more. */
export async function signInWithSocialLoginOnFirebase(kind: AuthProviderKind, { credential }: Options = {}) {
  try {
    return await signInOnFirebase(kind, credential);
  } catch (error) {
    if (credential && getAuthCode(error) === 'auth/invalid-credential') return signInOnFirebase(kind);
    throw error;
  }
}

async function signInOnFirebase(kind: AuthProviderKind, carried?: SocialCredential) {
  const credential = carried ?? (await signInWithSocialLogin(kind)).authCredential;
  try {
    return await identity.signInWithCredential(credential);
  } catch (error) {
    const isForeignAccount = getAuthCode(error) === 'auth/account-exists-with-different-credential';
    if (kind === AuthProviderKind.Facebook && isForeignAccount && error instanceof Error && !getEmail(error)) {
      Object.assign(error, { email: await findFacebookEmail(credential) });
    }
    throw error;
  }
}

/** With the address the user can be told how they signed up. */
async function findFacebookEmail(credential: SocialCredential) {
  try {
    return (await socialSignIn.getFacebookProfile(credential)).email;
  } catch (error) {
    console.warn('The Facebook profile could not be read', getAuthCode(error));
    return undefined;
  }
}
