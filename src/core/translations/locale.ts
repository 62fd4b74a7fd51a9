import { getLocales } from 'expo-localization';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { Locale } from '~/core/schemaEnums';
import { storage } from '~/platform/storage';
import { i18n } from './i18n';

/** The active locale, for code outside components. */
export const getLocale = () => i18n.locale;

export const isValidLocale = (value: unknown): value is Locale => value === Locale.Fr || value === Locale.En;

/** The user's choice. It outlives a logout. */
export async function getStoredLocale() {
  const stored = await storage.getItem(AsyncStorageKey.locale);
  return isValidLocale(stored) ? stored : undefined;
}

export const setStoredLocale = (locale: Locale) => storage.setItem(AsyncStorageKey.locale, locale);

/** The first of the device's languages that the app speaks. */
export const getDeviceLocale = () =>
  getLocales()
    .map(({ languageCode }) => languageCode)
    .find(isValidLocale);
