/** How a user signs in, by the identity service's provider id. Also a route parameter and an analytics property. */
export const AuthProviderKind = {
  Google: 'google.com',
  Apple: 'apple.com',
  Facebook: 'facebook.com',
  Password: 'password',
} as const;
export type AuthProviderKind = (typeof AuthProviderKind)[keyof typeof AuthProviderKind];

const kinds: readonly unknown[] = Object.values(AuthProviderKind);

export const isAuthProviderKind = (value: unknown): value is AuthProviderKind => kinds.includes(value);
