import { env } from '~/platform/env';

export const CONTACT_EMAIL = env.CONTACT_EMAIL;
export const CONTACT_LINK = `mailto:${CONTACT_EMAIL}`;
