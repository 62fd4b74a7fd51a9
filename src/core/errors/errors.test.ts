import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { Dimensions } from 'react-native';
import { setLastAppliedTheme } from '~/core/theme/getTheme';
import { lightTheme } from '~/core/theme/lightTheme';
import { snackbarRequests } from '~/platform/snackbar';
import { adaptGraphQLError } from './errorCatalogue';
import { errorReporting } from './errorReporting';
import { recordSilently } from './recordSilently';
import { ios_setSnackBarReady, toast } from './toast';

const { background, text } = lightTheme.colors;

it('keeps the toasts of an iOS start until they can be seen, then shows each as asked', () => {
  setLastAppliedTheme(lightTheme);
  const onPress = () => {};
  toast.showError('First');
  toast.showInfo('Second', { duration: 10_000, withoutIcon: true, action: { text: 'Retry', onPress } });
  expect(snackbarRequests.get()).toEqual([]);

  ios_setSnackBarReady();
  toast.showSuccess('Third', { numberOfLines: 4 });

  expect(snackbarRequests.get()).toMatchObject([
    { icon: '✕', text: 'First', textColor: text.overError, backgroundColor: background.error, numberOfLines: 1 },
    { icon: undefined, text: 'Second', duration: 10_000, action: { text: 'Retry', onPress, textColor: text.overInfo } },
    { icon: '✓', text: 'Third', numberOfLines: 4, action: undefined },
  ]);
});

it.each([
  [100, false, 3],
  [101, false, 4],
  [400, false, 10],
  [400, true, 12],
])('gives a text of %i characters (uncapped: %s) %i lines', (length, isUncapped, lines) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 400, height: 800, scale: 2, fontScale: 1 });
  expect(toast.getDefaultNumberOfLines('x'.repeat(length), isUncapped)).toBe(lines);
});

it('records what failed, and not what was cancelled', () => {
  const failure = new Error('down');
  recordSilently('Refreshing')(new DOMException('The operation was aborted.', 'AbortError'));
  recordSilently('Refreshing')(failure);
  expect(errorReporting.getLastErrors()).toEqual([failure]);
});

const refusal = (message: string, extensions?: Record<string, unknown>) =>
  new CombinedGraphQLErrors({ errors: [{ message, extensions }] });

it.each([
  ['a known code', refusal('?', { code: 'USER_NOT_FOUND' }), {}, 'USER_NOT_FOUND', 'Email not found'],
  [
    "the caller's text first",
    refusal('?', { code: 'USER_NOT_FOUND' }),
    { USER_NOT_FOUND: 'Who?' },
    'USER_NOT_FOUND',
    'Who?',
  ],
  ["the caller's text by message", refusal('FULL', { code: 'FORBIDDEN' }), { FULL: 'No room' }, 'FORBIDDEN', 'No room'],
  [
    'a known message under a general code',
    refusal('TOO_LARGE_ACTIVE_TIME', { code: 'INTERNAL_SERVER_ERROR' }),
    {},
    'INTERNAL_SERVER_ERROR',
    'Max input value allowed: 6h',
  ],
  ['a message without a code', refusal('FULL', { status: 409 }), { FULL: 'No room' }, 'FULL', 'No room'],
  ['an unknown code', refusal('?', { code: 'TEAPOT' }), {}, 'UNKNOWN', /^An unknown error/],
  ['an error without details', refusal('USER_NOT_FOUND'), {}, 'UNKNOWN', /^An unknown error/],
  ['a lost connection', new Error('offline'), {}, 'UNKNOWN', /^An unknown error/],
])('reads %s', (_, error, ownTexts, key, message) => {
  expect(adaptGraphQLError(error, ownTexts)).toEqual({ key, message: expect.stringMatching(message) });
});
