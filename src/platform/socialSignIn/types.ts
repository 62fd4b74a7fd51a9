import type { SocialCredential } from '~/platform/identity/types';

export type SocialProvider = SocialCredential['providerId'];

/** What the identity service signs in with, and what the provider tells of its user. */
export type SocialAnswer = { authCredential: SocialCredential; userInfo?: { firstName?: string } };

export type SocialProfile = { firstName?: string; email?: string };

export type SocialSignIn = {
  /** Whether this device can show the provider's sign-in, and take its answer. */
  canSignInWith(provider: SocialProvider): boolean;
  /**
   * Lets the user choose an account of the provider. Nobody is signed in by that alone. Fails with "CANCELED" when the
   * user leaves, "UNAUTHORIZED" when the answer belongs to another question, "NO_TOKEN" when it vouches for nobody.
   */
  signIn(provider: SocialProvider): Promise<SocialAnswer>;
  /**
   * Has the user agree once more, and gives the code with which Apple's access is revoked. Fails with "CANCELED" when the
   * user leaves.
   */
  getAppleAuthorizationCode(appleUserId: string | undefined): Promise<string>;
  /** Whom a credential from Facebook stands for. */
  getFacebookProfile(credential: SocialCredential): Promise<SocialProfile>;
};
