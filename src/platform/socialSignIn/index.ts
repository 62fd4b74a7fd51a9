import { canSignInWithApple, getAppleAuthorizationCode, signInWithApple } from './apple';
import { getFacebookProfile, signInWithFacebook } from './facebook';
import { signInWithGoogle } from './google';
import type { SocialSignIn } from './types';

const providers = {
  'google.com': signInWithGoogle,
  'apple.com': signInWithApple,
  'facebook.com': signInWithFacebook,
};

export const socialSignIn: SocialSignIn = {
  canSignInWithApple,
  signIn: provider => providers[provider](),
  getAppleAuthorizationCode,
  getFacebookProfile,
};
