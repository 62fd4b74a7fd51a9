/*
 * Holds the vendors of the consent notice and turns a list of accepted ones into the full answer
 * that the platform stores. The list is built at each call, so that its texts follow the language
 * in use at that moment. The purposes are never asked about: they follow from the vendors.
 */
import { i18n } from '~/core/translations/i18n';
import type { Choices, UserChoices } from '~/platform/consentPlatform/types';
import { ConsentVendor } from './ConsentVendor';

/** What the user is asked about, in the user's language, and what each service does with the data. */
export const getConsentVendors = () => [
  {
    id: ConsentVendor.FIREBASE_ANALYTICS,
    name: i18n._('App analytics'),
    description: i18n._('Shows us which pages and contents are used, so that we can improve them.'),
    purposes: ['cookies', 'improve_products', 'market_research', 'measure_content_performance'],
  },
  {
    id: ConsentVendor.BRAZE,
    name: i18n._('News and offers'),
    description: i18n._('Brings you the latest news inside the app.'),
    purposes: ['cookies'],
  },
  {
    id: ConsentVendor.ADJUST,
    name: i18n._('Campaign measurement'),
    description: i18n._('Tells us through which advertisement you found the app.'),
    purposes: ['cookies', 'measure_ad_performance'],
  },
  {
    id: ConsentVendor.FACEBOOK,
    name: i18n._('Social network advertising'),
    description: i18n._('Fits the advertisements that you see on social networks to your use of the app.'),
    purposes: ['cookies', 'select_basic_ads', 'create_ads_profile', 'select_personalized_ads'],
  },
  {
    id: 'c:youtube',
    name: i18n._('Embedded videos'),
    description: i18n._('Plays videos that are hosted by a video site, which may follow what you watch.'),
    purposes: ['cookies'],
  },
];

/**
 * Each id of `all` ends up in exactly one of the two lists, so nothing stays unanswered.
 */
const toChoices = (all: string[], enabled: string[]): Choices => ({
  consent: { enabled, disabled: all.filter(id => !enabled.includes(id)) },
  legitimate_interest: { enabled: [], disabled: [] },
});

/** The user's whole answer: a purpose is accepted when an accepted vendor needs it. */
export function createUserChoices(acceptedVendors: string[]): UserChoices {
  // Accepting Braze alone enables the purpose "cookies" and disables the other seven. An id that
  // is not in the list of vendors is dropped.
  const vendors = getConsentVendors();
  const accepted = vendors.filter(({ id }) => acceptedVendors.includes(id));
  // Vendors share purposes, "cookies" above all, and the set keeps each of them once.
  const purposesOf = (some: typeof vendors) => [...new Set(some.flatMap(({ purposes }) => purposes))];
  return {
    vendors: toChoices(
      vendors.map(({ id }) => id),
      accepted.map(({ id }) => id),
    ),
    purposes: toChoices(purposesOf(vendors), purposesOf(accepted)),
  };
}
