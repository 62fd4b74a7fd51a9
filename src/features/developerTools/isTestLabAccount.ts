import { env } from '~/platform/env';

/** Robots of the app stores sign in with such accounts, and would press everything in the developer tools. */
export const isTestLabAccount = (user: { email: string | null } | null) =>
  !!env.TEST_LAB_EMAIL_DOMAIN && !!user?.email?.endsWith(`@${env.TEST_LAB_EMAIL_DOMAIN}`);
