import { consentPlatform } from '~/platform/consentPlatform';
import type { UserStatus } from '~/platform/consentPlatform/types';
import { marketingFeedVendors } from './ConsentVendor';

export type EnabledConsents = { vendors: string[]; purposes: string[] };

/** Until this day the feed's vendors were not part of the consent notice, and counted as accepted. */
const FEED_VENDORS_ASKED_SINCE = new Date(2024, 5, 28);

const unique = (ids: string[]) => [...new Set(ids.filter(Boolean))];

export const getEnabledVendorsFromDidomiUserStatus = ({ vendors }: UserStatus) =>
  unique([
    ...vendors.global.enabled,
    ...vendors.consent.enabled,
    ...(new Date() < FEED_VENDORS_ASKED_SINCE ? marketingFeedVendors : []),
  ]);

export const getEnabledPurposesFromDidomiUserStatus = ({ purposes }: UserStatus) =>
  unique([...purposes.global.enabled, ...purposes.consent.enabled]);

/** What the user accepts now. */
export async function getEnabledConsents(): Promise<EnabledConsents> {
  const userStatus = await consentPlatform.getUserStatus();
  return {
    vendors: getEnabledVendorsFromDidomiUserStatus(userStatus),
    purposes: getEnabledPurposesFromDidomiUserStatus(userStatus),
  };
}
