import { useLingui } from '@lingui/react';
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { dateService } from '~/core/dates/dateService';
import { errorReporting } from '~/core/errors/errorReporting';
import { Locale } from '~/core/schemaEnums';
import { storage } from '~/platform/storage';
import { I18nProvider } from './I18nProvider';
import { i18n } from './i18n';
import { importAndActivateLocale } from './importAndActivateLocale';
import { getDeviceLocale, getStoredLocale, setStoredLocale } from './locale';
import { useLocaleChoice } from './useLocaleChoice';

/** The device's languages, the preferred one first. */
let mockLanguages: string[] = [];
jest.mock('expo-localization', () => ({
  getLocales: () => mockLanguages.map(languageCode => ({ languageCode })),
}));

async function start(FEATURE_FLAG_I18N: boolean) {
  const choice = { getStoredLocale, getDeviceLocale, setStoredLocale, FEATURE_FLAG_I18N };
  const { result } = renderHook(() => useLocaleChoice(choice));
  expect(result.current.loading).toBe(true);
  await waitFor(() => expect(result.current.loading).toBe(false));
}

it.each([
  ['one language, whatever is stored', false, 'en', ['en'], 'fr', 'en'],
  ['the stored choice', true, 'fr', ['en'], 'fr', 'fr'],
  ["the device's first known language", true, null, ['de', 'en', 'fr'], 'en', 'en'],
  ['English without a known language', true, null, ['de', 'es'], 'en', 'en'],
  ['the device again for an unknown choice', true, 'de', ['fr'], 'fr', 'fr'],
])('starts with %s', async (_, isOn, stored, languages, locale, storedAfterwards) => {
  if (stored) await storage.setItem('locale', stored);
  mockLanguages = languages;

  await start(isOn);

  expect(i18n.locale).toBe(locale);
  expect(await storage.getItem('locale')).toBe(storedAfterwards);
});

it("starts in the device's language when the stored choice can't be read", async () => {
  const error = new Error('broken');
  const recordError = jest.spyOn(errorReporting, 'recordError').mockReturnValue();
  jest.spyOn(storage, 'getItem').mockRejectedValueOnce(error);
  mockLanguages = ['en'];

  await start(true);

  expect(i18n.locale).toBe('en');
  expect(recordError).toHaveBeenCalledWith(error, { context: 'Getting stored locale' });
});

function Page() {
  const { i18n } = useLingui();
  const lines = [i18n._('{0, plural, one {# day} other {# days}}', { 0: 0 }), dateService.format('2026-03-01', 'EEEE')];
  return <Text>{lines.join(', ')}</Text>;
}

it('changes texts, dates and what is reported together', async () => {
  const onLocale = jest.fn();
  await importAndActivateLocale(Locale.Fr, i18n);
  render(
    <I18nProvider FEATURE_FLAG_I18N onLocale={onLocale}>
      <Page />
    </I18nProvider>,
  );
  expect(screen.getByText('0 day, dimanche')).toBeVisible();

  await act(() => importAndActivateLocale(Locale.En, i18n));

  expect(screen.getByText('0 days, Sunday')).toBeVisible();
  expect(onLocale.mock.calls).toEqual([['fr'], ['en']]);
});
