import { env } from '~/platform/env';
import { i18n } from './i18n';
import { getDeviceLocale, getStoredLocale, setStoredLocale } from './locale';
import { applyLocaleChoice, useLocaleChoice } from './useLocaleChoice';

const getChoice = () => ({
  getStoredLocale,
  getDeviceLocale,
  setStoredLocale,
  FEATURE_FLAG_I18N: env.FEATURE_FLAG_I18N,
});

export const useSetupLocale = () => useLocaleChoice(getChoice());

/** For code that may run without any screen, before the app has chosen its language. */
export async function loadMissingTexts() {
  if (Object.keys(i18n.messages).length === 0) await applyLocaleChoice(getChoice());
}
