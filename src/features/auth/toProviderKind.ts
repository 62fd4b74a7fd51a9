import { AuthProviderKind, isAuthProviderKind } from '~/features/user/AuthProviderKind';

/** A link may name any provider, or none: those go on with an e-mail address. */
export const toProviderKind = (value: string | undefined) =>
  isAuthProviderKind(value) ? value : AuthProviderKind.Password;
