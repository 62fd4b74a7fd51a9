import { useApolloClient } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { makeSure } from '~/core/client/askAgain';
import { useChange } from '~/core/client/useChange';
import { handleError } from '~/core/errors/handleError';
import type { Locale } from '~/core/schemaEnums';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { setStoredLocale } from '~/core/translations/locale';
import { updateUserLocaleMutation } from './documents';

/** Changes the language on the server, on the device and on the screen: nowhere when the server can't be told. */
export function useChangeLocale() {
  const { i18n } = useLingui();
  const client = useApolloClient();
  const [updateUserLocale, { isLoading }] = useChange(updateUserLocaleMutation);

  async function changeLocale(locale: Locale) {
    if (locale === i18n.locale) return;
    const { data } = await updateUserLocale({ userInput: { locale } });
    if (!data) return;
    void analytics.logChangeMyLocale({ locale });
    try {
      await setStoredLocale(locale);
      await importAndActivateLocale(locale, i18n);
    } catch (error) {
      handleError({ record: { error, context: 'Changing locale' } });
      return;
    }
    void makeSure(client);
  }

  return { changeLocale, isLoading };
}
