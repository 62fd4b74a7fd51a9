/*
 * Signs the user in at Facebook in two steps: the browser page gives a code, and the code is
 * exchanged for tokens. Whether a nonce was made at the start decides everything after it: the
 * scopes, the question's parameters, and which token becomes the credential. The first name is
 * then read by way of that credential.
 */
import { exchangeCodeAsync } from 'expo-auth-session';
import { crashReporter } from '~/platform/crashReporter';
import { env } from '~/platform/env';
import type { SocialCredential } from '~/platform/identity/types';
import { os } from '~/platform/os';
import { trackingPermission } from '~/platform/trackingPermission';
import { askInBrowser, SIGN_IN_ANSWER_ADDRESS } from './askInBrowser';
import { createNonce } from './nonce';
import { readClaims } from './readClaims';
import type { SocialAnswer, SocialProfile } from './types';

const GRAPH = 'https://graph.facebook.com/v23.0';

/**
 * Without the user's leave to be tracked, iOS apps get a token that says who the user is and opens nothing at Facebook.
 */
export async function signInWithFacebook(): Promise<SocialAnswer> {
  // Whatever isn't "granted" counts as a no, "undetermined" and "unavailable" included.
  const isLimited = os === 'ios' && (await trackingPermission.getStatus()) !== 'granted';
  const nonce = isLimited ? await createNonce() : undefined;
  const clientId = env.FACEBOOK_APP_ID ?? '';
  const { answer, codeVerifier = '' } = await askInBrowser('https://www.facebook.com/v23.0/dialog/oauth', {
    clientId,
    scopes: ['public_profile', 'email', ...(nonce ? ['openid'] : [])],
    extraParams: nonce && { nonce: nonce.hash },
  });
  if (!answer.code) throw new Error('NO_TOKEN');

  // OAuth wants the same redirect address here as in the question. The verifier shows that whoever
  // brings the code also asked for it.
  const { accessToken, idToken } = await exchangeCodeAsync(
    {
      clientId,
      code: answer.code,
      redirectUri: SIGN_IN_ANSWER_ADDRESS,
      extraParams: { code_verifier: codeVerifier },
    },
    { tokenEndpoint: `${GRAPH}/oauth/access_token` },
  );
  const authCredential = toCredential({ accessToken, idToken, nonce: nonce?.plain });
  return { authCredential, userInfo: { firstName: await getFirstName(authCredential) } };
}

type Tokens = { accessToken?: string; idToken?: string; nonce?: string };

/**
 * There is no falling back from one token to the other: with a nonce only the identity token will
 * do, without one only the access token, even if both came.
 */
function toCredential({ accessToken, idToken, nonce }: Tokens): SocialCredential {
  if (nonce && idToken) return { providerId: 'facebook.com', idToken, rawNonce: nonce };
  if (!nonce && accessToken) return { providerId: 'facebook.com', accessToken };
  throw new Error('NO_TOKEN');
}

/** The user can type it themselves. */
async function getFirstName(credential: SocialCredential) {
  try {
    // The `await` has to stay inside the `try`: a bare returned promise would fail past the
    // `catch`, and a missing name would end the sign-in.
    return (await getFacebookProfile(credential)).firstName;
  } catch (error) {
    crashReporter.recordError(error, 'Getting Facebook current profile');
    return undefined;
  }
}

export async function getFacebookProfile(credential: SocialCredential): Promise<SocialProfile> {
  if ('idToken' in credential) {
    const { given_name, email } = readClaims(credential.idToken);
    return { firstName: given_name || undefined, email };
  }
  const response = await fetch(`${GRAPH}/me?fields=first_name,email`, {
    headers: { authorization: `Bearer ${credential.accessToken}` },
  });
  // `fetch` doesn't fail on an error status by itself.
  if (!response.ok) throw new Error(`Facebook answered ${response.status}`);
  const { first_name, email }: { first_name?: string; email?: string } = await response.json();
  return { firstName: first_name || undefined, email };
}
