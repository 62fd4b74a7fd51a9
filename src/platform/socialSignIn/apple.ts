import {
  type AppleAuthenticationCredential,
  AppleAuthenticationScope,
  refreshAsync,
  signInAsync,
} from 'expo-apple-authentication';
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
  const { idToken, firstName } = await (os === 'ios' ? signInOnPhone(nonce.hash) : signInOnApplePage(nonce.hash));
  if (!idToken) throw new Error('NO_TOKEN');
  return {
    authCredential: { providerId: 'apple.com', idToken, rawNonce: nonce.plain },
    userInfo: firstName ? { firstName } : undefined,
  };
}

/** The second: nobody is signed in to Apple on this phone, which has told the user so. */
const CANCELLATIONS: unknown[] = ['ERR_REQUEST_CANCELED', 'ERR_REQUEST_UNKNOWN'];

/** Shows Apple's dialog. The answer must belong to the question. */
async function askPhone(ask: (state: string) => Promise<AppleAuthenticationCredential>) {
  const state = randomUUID();
  try {
    const answer = await ask(state);
    if (answer.state !== state) throw new Error('UNAUTHORIZED');
    return answer;
  } catch (error) {
    const isCancelled = error instanceof Object && 'code' in error && CANCELLATIONS.includes(error.code);
    throw isCancelled ? new Error('CANCELED') : error;
  }
}

/** Apple tells the name the first time only. */
async function signInOnPhone(nonce: string) {
  const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
  const answer = await askPhone(state => signInAsync({ requestedScopes: [FULL_NAME, EMAIL], state, nonce }));
  return { idToken: answer.identityToken, firstName: answer.fullName?.givenName };
}

/** The page sends name and address to servers only. Whoever signs in has given them before. */
async function signInOnApplePage(nonce: string) {
  const answer = await askApplePage(ResponseType.IdToken, { nonce });
  return { idToken: answer.id_token, firstName: undefined };
}

async function askApplePage(responseType: ResponseType, extraParams?: Record<string, string>) {
  const { answer } = await askInBrowser('https://appleid.apple.com/auth/authorize', {
    clientId: env.APPLE_SERVICE_ID ?? '',
    responseType,
    extraParams: { ...extraParams, response_mode: 'fragment' },
    usePKCE: false,
  });
  return answer;
}

export async function getAppleAuthorizationCode(appleUserId = '') {
  const code =
    os === 'ios'
      ? (await askPhone(state => refreshAsync({ user: appleUserId, state }))).authorizationCode
      : (await askApplePage(ResponseType.Code)).code;
  if (!code) throw new Error('Apple Revocation failed - no authorizationCode returned');
  return code;
}
