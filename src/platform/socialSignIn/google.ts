/*
 * Signs the user in at Google with a single trip to the browser: the page answers with the
 * identity token itself, so no code is exchanged afterwards. That token serves as the credential
 * and also tells the first name.
 */
import { Prompt, ResponseType } from 'expo-auth-session';
import { env } from '~/platform/env';
import { askInBrowser } from './askInBrowser';
import { createNonce } from './nonce';
import { readClaims } from './readClaims';
import type { SocialAnswer } from './types';

const SCOPES = ['email', 'profile'].map(name => `https://www.googleapis.com/auth/userinfo.${name}`);

export async function signInWithGoogle(): Promise<SocialAnswer> {
  const { plain } = await createNonce();
  const { answer } = await askInBrowser('https://accounts.google.com/o/oauth2/v2/auth', {
    clientId: env.FIREBASE_WEB_CLIENT_ID ?? '',
    responseType: ResponseType.IdToken,
    scopes: ['openid', ...SCOPES],
    // Whoever used another account before may choose again.
    prompt: Prompt.SelectAccount,
    extraParams: { nonce: plain },
    usePKCE: false,
  });
  // `askInBrowser` only sorts out refusals and failures; an answer without a token still gets this
  // far.
  if (!answer.id_token) throw new Error('NO_TOKEN');

  return {
    authCredential: { providerId: 'google.com', idToken: answer.id_token },
    userInfo: { firstName: readClaims(answer.id_token).given_name || undefined },
  };
}
