export type IdentityUser = {
  uid: string;
  email: string | null;
  /** How the user can sign in: "password", "google.com", "apple.com", "facebook.com". */
  providerIds: string[];
};

/** What a social network vouches for a user with. */
export type SocialCredential =
  | { providerId: 'google.com'; idToken: string }
  | { providerId: 'apple.com'; idToken: string; rawNonce?: string }
  | { providerId: 'facebook.com'; accessToken: string }
  | { providerId: 'facebook.com'; idToken: string; rawNonce: string };

export type SignIn = { user: IdentityUser; isNewUser: boolean };

/** Every call may fail with an error whose `code` begins with "auth/". */
export type Identity = {
  readonly currentUser: IdentityUser | null;
  /** Resolves once it is known whether an earlier run left somebody signed in. */
  whenReady(): Promise<void>;
  /** Reports the current state to each new listener, then every change. Gives the function that removes it. */
  onStateChange(listener: (user: IdentityUser | null) => void): () => void;
  /** The token that the API asks for, or null when nobody is signed in. */
  getToken(options?: { force?: boolean }): Promise<string | null>;
  signInWithPassword(email: string, password: string): Promise<SignIn>;
  signUpWithPassword(email: string, password: string): Promise<SignIn>;
  signInWithCredential(credential: SocialCredential): Promise<SignIn>;
  signInWithCustomToken(token: string): Promise<SignIn>;
  fetchSignInMethods(email: string): Promise<string[]>;
  sendPasswordResetEmail(email: string): Promise<void>;
  /** By which id Apple knows the signed-in user. */
  getAppleUserId(): string | undefined;
  /** Ends what Apple vouches for. The code comes from a new authorisation by the user. */
  revokeAppleToken(authorizationCode: string): Promise<void>;
  /** Removes the signed-in identity for good. */
  deleteCurrentUser(): Promise<void>;
  signOut(): Promise<void>;
};
