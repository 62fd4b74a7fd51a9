import type { I18n } from '@lingui/core';
import { Locale } from '~/core/schemaEnums';
import { setPageLanguage } from '~/platform/pageLanguage';

/** Each catalogue is loaded when its locale is first chosen. */
const catalogues = {
  [Locale.En]: () => import('./locales/en'),
  [Locale.Fr]: () => import('./locales/fr'),
};

export async function importAndActivateLocale(locale: Locale, instance: I18n) {
  const { messages } = await catalogues[locale]();
  instance.loadAndActivate({ locale, messages });
  setPageLanguage(locale);
}
