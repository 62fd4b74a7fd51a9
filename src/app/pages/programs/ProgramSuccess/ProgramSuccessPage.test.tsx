/*
 * Drives the page as a user would, against a test backend that can be told to refuse or delay an
 * operation. The tests cover the intensity dialog, its failure, a program that cannot be found,
 * and sharing with its fallback. Where the user ends up is read from the list of screens.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { getStringError } from '~/core/errors/errorCatalogue';
import { errorReporting } from '~/core/errors/errorReporting';
import type { RootStackParams } from '~/navigation/routes';
import { dynamicLinks } from '~/platform/dynamicLinks';
import * as installedApps from '~/platform/installedApps';
import { share } from '~/platform/share';
import * as viewCapture from '~/platform/viewCapture';
import { openPage } from '~/test/openPage';
import { ProgramSuccessPage } from './ProgramSuccessPage';

const programId = 'strong-foundations';

/**
 * The page lies above the tab navigator, so there are two screens at first and one after the page
 * has been left.
 */
const openSuccess = (nextStep: RootStackParams['ProgramSuccess']['nextStep'], fault?: string, id = programId) =>
  openPage({
    name: 'ProgramSuccess',
    page: ProgramSuccessPage,
    params: { programId: id, pageContext: 'TRAINING', nextStep },
    below: ['BottomTabNavigator'],
    // Refuses the named operation; without a fault nothing is set up.
    prepare: ({ backend }) => fault && backend.faults.add({ operation: fault, code: 'REFUSED' }),
  });

/**
 * Waits for the button, which may appear only after loading, whereas choose expects its radio
 * button to be there already.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const choose = (name: string) => userEvent.press(screen.getByRole('radio', { name }));

// The spies replace functions of shared modules, so they would otherwise leak into the next test.
afterEach(() => jest.restoreAllMocks());

it('asks how hard the program was, then shows what to do next', async () => {
  const { getScreens } = await openSuccess('back');
  await screen.findByText('Bravo Ada');
  await press('I finished this program');
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  await choose('Too hard');
  await press('Confirm');

  await screen.findByText(/looking for the best programs/);
  // The dialog has no close handler while the computation is displayed, so both screens remain.
  await press('Close');
  expect(getScreens()).toHaveLength(2);
  // The computation lasts three seconds, longer than waitFor waits by default.
  await waitFor(
    () =>
      expect(getScreens()).toEqual([
        { name: 'BottomTabNavigator', params: { screen: 'Training', params: { focusOn: 'subsequentPrograms' } } },
      ]),
    { timeout: 4000 },
  );
});

it('keeps the answer that could not be sent', async () => {
  const { getScreens } = await openSuccess('back', 'GenerateRecommendedSubsequentPrograms');
  await press('I finished this program');
  await choose('Fine');
  await press('Confirm');
  await screen.findByText(getStringError('UNKNOWN'));
  expect(screen.getByRole('radio', { name: 'Fine' })).toBeChecked();
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled();

  // Closing the dialog goes back, which takes the page away with it.
  await press('Close');
  expect(getScreens()).toHaveLength(1);
});

it('says that a program has gone, also while it is asked for again', async () => {
  const { backend } = await openSuccess('seeProgram', undefined, 'gone');
  // The delay keeps the retry pending while the next expectations run; they would otherwise see
  // only its outcome.
  backend.faults.add({ operation: 'appProgramSuccessInfo', delayInMilliseconds: 100 });
  await press('Retry');
  expect(screen.getByText('Oops...')).toBeVisible();
  expect(screen.getByRole('button', { name: 'See program' })).toBeVisible();
});

it('shares a picture of the card, or else the program, and leads back to it from the history', async () => {
  // Without the app, sharing goes straight to a picture or link instead of the bottom sheet.
  jest.spyOn(installedApps, 'hasAppFor').mockResolvedValue(false);
  jest.spyOn(errorReporting, 'recordError').mockImplementation();
  // The first capture succeeds and later ones fail, so the first press shares the picture and the
  // second falls back to the link. The failure is recorded, hence the silenced recordError.
  jest.spyOn(viewCapture, 'captureView').mockResolvedValueOnce('file:///card.png').mockRejectedValue(new Error('full'));
  const openPicture = jest.spyOn(share, 'openPicture').mockResolvedValue({ isShared: true });
  jest.spyOn(dynamicLinks, 'createShortLink').mockResolvedValue('https://link.example/1');
  const open = jest.spyOn(share, 'open').mockResolvedValue({ isShared: true });
  const { getScreens } = await openSuccess('seeProgram');
  await press('Share');
  await waitFor(() => expect(openPicture).toHaveBeenCalledWith('file:///card.png'));
  expect(open).not.toHaveBeenCalled();
  await press('Share');
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  expect(open.mock.lastCall?.[0].message).toBe('I am one of the velkaris of this program! https://link.example/1');
  await press('See program');
  expect(getScreens().at(-1)).toEqual({ name: 'Program', params: { id: programId, pageContext: 'TRAINING' } });
});
