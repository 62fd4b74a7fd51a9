import { env } from '~/platform/env';
import type { SocialCredential } from '~/platform/identity/types';
import { chooseAccount } from './chooseAccount';
import type { SocialProvider, SocialSignIn } from './types';

/** The identity service's emulator takes plain JSON for a provider's signed token. Nothing else does. */
function vouchFor(providerId: SocialProvider, account: { email: string; firstName: string }): SocialCredential {
  const claims = {
    sub: account.email,
    email: account.email,
    // Facebook doesn't vouch for addresses: one that has an account already can't be taken over with it.
    email_verified: providerId !== 'facebook.com',
    given_name: account.firstName,
  };
  const idToken = JSON.stringify(claims);
  return providerId === 'facebook.com' ? { providerId, accessToken: idToken } : { providerId, idToken };
}

export const socialSignIn: SocialSignIn = {
  canSignInWith: () => true,
  async signIn(provider) {
    if (!env.FIREBASE_AUTH_EMULATOR_URL) throw new Error('In a browser only the emulator knows social accounts');
    const account = await chooseAccount(provider);
    return {
      authCredential: vouchFor(provider, account),
      userInfo: account.firstName ? { firstName: account.firstName } : undefined,
    };
  },
  async getAppleAuthorizationCode() {
    const { email } = await chooseAccount('apple.com');
    return email;
  },
  async getFacebookProfile(credential) {
    const token = 'accessToken' in credential ? credential.accessToken : credential.idToken;
    const { given_name: firstName, email } = JSON.parse(token);
    return { firstName, email };
  },
};
