import { AuthRequest, type AuthRequestConfig } from 'expo-auth-session';
import { Platform } from 'react-native';
import { env } from '~/platform/env';

/** Where the providers send their answer: an address of the app's web domain, which the phone gives to no other app. */
export const SIGN_IN_ANSWER_ADDRESS = `https://${env.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN}/socialSignIn`;

/** An older iOS gives an app no answer at such an address. One at the app's own scheme could go to another app. */
const FIRST_IOS_WITH_ANSWERS = 17.4;

export const canAskInBrowser = () =>
  Platform.OS !== 'ios' || Number.parseFloat(Platform.Version) >= FIRST_IOS_WITH_ANSWERS;

/** The providers' words for a user who said no on their page. */
const REFUSALS = ['access_denied', 'user_cancelled_authorize'];

/** Opens a provider's sign-in page in the phone's browser. Gives what the provider answers. */
export async function askInBrowser(authorizationEndpoint: string, config: Omit<AuthRequestConfig, 'redirectUri'>) {
  const request = new AuthRequest({ ...config, redirectUri: SIGN_IN_ANSWER_ADDRESS });
  const result = await request.promptAsync({ authorizationEndpoint }, { preferUniversalLinks: true });

  if (result.type === 'error') {
    const code = result.error?.code ?? '';
    if (code === 'state_mismatch') throw new Error('UNAUTHORIZED');
    throw REFUSALS.includes(code) ? new Error('CANCELED') : (result.error ?? new Error('NO_TOKEN'));
  }
  if (result.type !== 'success') throw new Error('CANCELED');
  return { answer: result.params, codeVerifier: request.codeVerifier };
}
