import { timeZone } from '~/platform/device/timeZone';
import type { Identity } from '~/platform/identity/types';
import { createHeaderLink } from './headerLink';

/** Signs the request as the signed-in user. */
export function createAuthenticationLink(identity: Pick<Identity, 'currentUser' | 'getToken'>) {
  let isTimeZoneSent = false;

  /** The server needs it once a run. */
  function getTimezoneHeader(): Record<string, string> {
    const name = isTimeZoneSent ? undefined : timeZone();
    isTimeZoneSent = true;
    return name ? { 'qrn-client-timezone': name } : {};
  }

  return createHeaderLink(async ({ refreshToken }) => {
    if (!identity.currentUser) return {};
    const token = await identity.getToken({ force: refreshToken });
    return token ? { authorization: `Bearer ${token}`, ...getTimezoneHeader() } : {};
  });
}
