import { useEffect, useRef, useState } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { Locale } from '~/core/schemaEnums';
import { i18n } from './i18n';
import { importAndActivateLocale } from './importAndActivateLocale';

type LocaleChoice = {
  getStoredLocale: () => Promise<Locale | undefined>;
  getDeviceLocale: () => Locale | undefined;
  setStoredLocale: (locale: Locale) => Promise<void>;
  FEATURE_FLAG_I18N: boolean;
};

/** French while the app speaks one language; else the stored choice, else the device's language, which is then stored. */
async function chooseLocale({ getStoredLocale, getDeviceLocale, setStoredLocale, FEATURE_FLAG_I18N }: LocaleChoice) {
  if (!FEATURE_FLAG_I18N) return Locale.Fr;

  const stored = await getStoredLocale().catch(recordSilently('Getting stored locale'));
  if (stored) return stored;

  const locale = getDeviceLocale() ?? Locale.En;
  await setStoredLocale(locale).catch(recordSilently('Storing locale'));
  return locale;
}

/** Chooses the language and loads its texts. Never fails. */
export const applyLocaleChoice = (choice: LocaleChoice) =>
  chooseLocale(choice)
    .then(locale => importAndActivateLocale(locale, i18n))
    .catch(recordSilently('Loading texts'));

/** Chooses the language once. Whatever fails, the app starts. */
export function useLocaleChoice(choice: LocaleChoice) {
  const [loading, setLoading] = useState(true);
  const firstChoice = useRef(choice);

  useEffect(() => {
    void applyLocaleChoice(firstChoice.current).finally(() => setLoading(false));
  }, []);

  return { loading };
}
