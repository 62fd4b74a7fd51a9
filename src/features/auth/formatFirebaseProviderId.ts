import { i18n } from '~/core/translations/i18n';

const brands: Partial<Record<string, string>> = {
  'apple.com': 'Apple',
  'facebook.com': 'Facebook',
  'google.com': 'Google',
};

/** A way to sign in, as users call it. */
export const formatFirebaseProviderId = (id: string) => (id === 'password' ? i18n._('Password') : (brands[id] ?? id));
