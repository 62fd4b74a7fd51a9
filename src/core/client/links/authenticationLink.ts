import { timeZone } from '~/platform/device/timeZone';
import type { Identity } from '~/platform/identity/types';
import { createHeaderLink } from './headerLink';

/** Signs the request as the signed-in user. */
export function createAuthenticationLink(identity: Pick<Identity, 'currentUser' | 'getToken'>) {
  let sentTimeZone: string | undefined;

  /** The server needs it once a run, and again after a journey. */
  function getTimezoneHeader(): Record<string, string> {
    const name = timeZone();
    if (!name || name === sentTimeZone) return {};
    sentTimeZone = name;
    return { 'qrn-client-timezone': name };
  }

  return createHeaderLink(async ({ refreshToken }) => {
    if (!identity.currentUser) return {};
    const token = await identity.getToken({ force: refreshToken });
    return token ? { authorization: `Bearer ${token}`, ...getTimezoneHeader() } : {};
  });
}
