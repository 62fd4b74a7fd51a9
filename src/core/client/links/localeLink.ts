import { getLocale } from '~/core/translations/locale';
import { env } from '~/platform/env';
import type { Identity } from '~/platform/identity/types';
import { createHeaderLink } from './headerLink';

/** The server knows its users' language; anyone else has to say theirs. */
export function createLocaleLink(identity: Pick<Identity, 'currentUser'>) {
  return createHeaderLink(() => (env.FEATURE_FLAG_I18N && !identity.currentUser ? { 'qrn-locale': getLocale() } : {}));
}
