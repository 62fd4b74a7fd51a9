import { useMutation } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { handleError } from '~/core/errors/handleError';
import type { Locale } from '~/core/schemaEnums';
import { importAndActivateLocale } from '~/core/translations/importAndActivateLocale';
import { setStoredLocale } from '~/core/translations/locale';
import { updateUserLocaleMutation } from './documents';

/** Changes the language on the server, on the device and on the screen. Fails when the server can't be told. */
export function useChangeLocale() {
  const { i18n } = useLingui();
  const [updateUserLocale, { loading, client }] = useMutation(updateUserLocaleMutation);

  async function changeLocale(locale: Locale) {
    if (locale === i18n.locale) return;
    await updateUserLocale({ variables: { userInput: { locale } } });
    void analytics.logChangeMyLocale({ locale });
    try {
      await setStoredLocale(locale);
      await importAndActivateLocale(locale, i18n);
    } catch (error) {
      handleError({ record: { error, context: 'Changing locale' } });
      return;
    }
    // The server's texts on the open screens are still in the former language.
    void client.refetchQueries({ include: 'active' });
  }

  return { changeLocale, isLoading: loading };
}
