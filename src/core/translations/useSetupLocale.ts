import { env } from '~/core/env';
import { getDeviceLocale, getStoredLocale, setStoredLocale } from './locale';
import { useLocaleChoice } from './useLocaleChoice';

export const useSetupLocale = () =>
  useLocaleChoice({
    getStoredLocale,
    getDeviceLocale,
    setStoredLocale,
    FEATURE_FLAG_I18N: env.FEATURE_FLAG_I18N,
  });
