import { openWebAppUrl } from '~/navigation/openWebAppUrl';

export const goToWebAppPolicy = () => openWebAppUrl('privacy-policy', false);
export const goToWebAppToc = () => openWebAppUrl('terms-and-conditions', false);
export const goToWebAppLegalNotice = () => openWebAppUrl('legal-notice', false);
