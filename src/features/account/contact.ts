export const CONTACT_EMAIL = 'support@halvora.example';
export const CONTACT_LINK = `mailto:${CONTACT_EMAIL}`;
