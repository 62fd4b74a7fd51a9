/*
 * Joins the providers into the one object that the phone app signs in with, and picks the function
 * by the provider's id.
 */
import { canSignInWithApple, getAppleAuthorizationCode, signInWithApple } from './apple';
import { canAskInBrowser } from './askInBrowser';
import { getFacebookProfile, signInWithFacebook } from './facebook';
import { signInWithGoogle } from './google';
import type { SocialSignIn } from './types';

const providers = {
  'google.com': signInWithGoogle,
  'apple.com': signInWithApple,
  'facebook.com': signInWithFacebook,
};

export const socialSignIn: SocialSignIn = {
  // Apple is judged apart: iOS 17.3.1 still offers it, though the browser can't answer there.
  canSignInWith: provider => (provider === 'apple.com' ? canSignInWithApple() : canAskInBrowser()),
  signIn: provider => providers[provider](),
  getAppleAuthorizationCode,
  getFacebookProfile,
};
