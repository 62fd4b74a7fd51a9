import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { ResponseType } from 'expo-auth-session';
import { randomUUID } from 'expo-crypto';
import { env } from '~/platform/env';
import { os } from '~/platform/os';
import { askInBrowser } from './askInBrowser';
import { createNonce } from './nonce';
import type { SocialAnswer } from './types';

/** Android has no sign-in of Apple's own, but its page works there once the app is registered for it. */
export const canSignInWithApple = () => os === 'ios' || !!env.APPLE_SERVICE_ID;

export async function signInWithApple(): Promise<SocialAnswer> {
  const nonce = await createNonce();
  const { idToken, firstName } = await (os === 'ios' ? askPhone(nonce.hash) : askApplePage(nonce.hash));
  if (!idToken) throw new Error('NO_TOKEN');
  return {
    authCredential: { providerId: 'apple.com', idToken, rawNonce: nonce.plain },
    userInfo: firstName ? { firstName } : undefined,
  };
}

/** The second: nobody is signed in to Apple on this phone, which has told the user so. */
const CANCELLATIONS: unknown[] = ['ERR_REQUEST_CANCELED', 'ERR_REQUEST_UNKNOWN'];

/** Apple tells the name the first time only. */
async function askPhone(nonce: string) {
  const state = randomUUID();
  const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
  try {
    const answer = await signInAsync({ requestedScopes: [FULL_NAME, EMAIL], state, nonce });
    if (answer.state !== state) throw new Error('UNAUTHORIZED');
    return { idToken: answer.identityToken, firstName: answer.fullName?.givenName };
  } catch (error) {
    const isCancelled = error instanceof Object && 'code' in error && CANCELLATIONS.includes(error.code);
    throw isCancelled ? new Error('CANCELED') : error;
  }
}

/** The page sends name and address to servers only. Whoever signs in has given them before. */
async function askApplePage(nonce: string) {
  const { answer } = await askInBrowser('https://appleid.apple.com/auth/authorize', {
    clientId: env.APPLE_SERVICE_ID ?? '',
    responseType: ResponseType.IdToken,
    extraParams: { nonce, response_mode: 'fragment' },
    usePKCE: false,
  });
  return { idToken: answer.id_token, firstName: undefined };
}
