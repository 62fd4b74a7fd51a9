/*
 * Drives the page through its fields and buttons against a test backend and checks what ends up in
 * the account. Faults and a held-back answer bring the page into the states between a request and
 * its response. The tests cover which edits can be saved, to which day they belong, what outlasts
 * a running save, and what happens on leaving or when loading fails. Expected dates are derived
 * from the current day, so they move with the clock.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { addDays, subDays } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { openPage } from '~/test/openPage';
import { BodyEvolutionPage } from './BodyEvolutionPage';

/**
 * Waits until the element is there, so a press may directly follow a step that is still rendering.
 * `save` below does not wait and needs a page that is already loaded.
 */
const press = async (role: 'button' | 'checkbox' | 'radio' | 'tab', name: string | RegExp) =>
  userEvent.press(await screen.findByRole(role, { name }));

const today = dateService.getToday();
const yesterday = dateService.formatToCalendarDate(subDays(new Date(), 1));
/**
 * Anchored at the start and followed by a space and a bracket, so `Arm` does not match a longer
 * label that merely contains it.
 */
const field = (name: string) => screen.findByLabelText(new RegExp(`^${name} \\(`));
/**
 * An empty text stops after clearing, which is an edit in itself.
 */
const write = async (name: string, text: string) => {
  const input = await field(name);
  await userEvent.clear(input);
  if (text) await userEvent.type(input, text);
};
const save = () => screen.getByRole('button', { name: 'Save' });

/**
 * The screen below gives Back somewhere to go, so the stack starts with two screens. `body`
 * replaces whole parts: a given `startingPoint` is not merged with the empty one.
 */
const openBodyEvolution = (body = {}) =>
  openPage({
    name: 'BodyEvolution',
    page: BodyEvolutionPage,
    below: ['BottomTabNavigator'],
    user: { body: { measurements: {}, objective: {}, startingPoint: {}, ...body } },
  });

it('saves what was changed of the starting point, and nothing when nothing was', async () => {
  const { account } = await openBodyEvolution({ startingPoint: { weight: 80, arm: 30 } });
  expect(await field('Weight')).toHaveDisplayValue('80');
  // 80.0 is the same number as the stored 80, so it is no change.
  await write('Weight', '80.0');
  expect(save()).toBeDisabled();

  // Clearing removes the stored 30, so `arm` is missing from the expected record, while the
  // untouched weight stays. The comma in 88,5 is read as a decimal point.
  await write('Arm', '');
  await write('Waist', '88,5');
  await userEvent.press(save());
  await waitFor(() => expect(account.body.startingPoint).toEqual({ weight: 80, waist: 88.5 }));
  await waitFor(() => expect(save()).toBeDisabled());
  expect(await field('Waist')).toHaveDisplayValue('88.5');
});

it('saves nothing while a field holds no measurement', async () => {
  const { account } = await openBodyEvolution({ startingPoint: { weight: 80 } });
  await write('Weight', '72,,5');
  expect(await field('Weight')).toHaveDisplayValue('72..5');
  expect(save()).toBeDisabled();
  await write('Weight', '72,5');
  await userEvent.press(save());
  await waitFor(() => expect(account.body.startingPoint).toEqual({ weight: 72.5 }));
});

it('shows and saves the measurements of the chosen day', async () => {
  const { account } = await openBodyEvolution({ measurements: { [yesterday]: { weight: 75 } } });
  await press('tab', 'Monitoring');
  await write('Weight', '74');
  await press('radio', dateService.format(yesterday, 'LLL dd'));
  // The edit belonged to today.
  expect(await field('Weight')).toHaveDisplayValue('75');
  expect(save()).toBeDisabled();

  await write('Weight', '74.6');
  await userEvent.press(save());
  // Only the chosen day is expected: the 74 typed for today is not saved along with it.
  await waitFor(() => expect(account.body.measurements).toEqual({ [yesterday]: { weight: 74.6 } }));
});

it('lets the user finish at midnight, for the day that is shown', async () => {
  const { account, backend } = await openBodyEvolution();
  await press('tab', 'Monitoring');
  await write('Weight', '7');
  const clock = jest.spyOn(dateService, 'getToday');
  clock.mockReturnValue(dateService.formatToCalendarDate(addDays(new Date(), 1)));
  // A query for the displayed week would now fail for good, so the 4 can be typed only if the
  // fields stay without it.
  backend.faults.add({ operation: 'sevenDaysBodyMeasurement', isNetworkCut: true, isLasting: true });
  await userEvent.type(await field('Weight'), '4');
  await userEvent.press(save());
  await waitFor(() => expect(account.body.measurements).toEqual({ [today]: { weight: 74 } }));
  clock.mockRestore();
});

it('reaches any earlier day through the calendar', async () => {
  // Ten days before the first of a month lie in the month before, and outside the displayed week:
  // 1 May gives 21 April. With a time but no zone the string is read as local time, whereas a bare
  // date would be read as UTC.
  const lastMonth = dateService.formatToCalendarDate(subDays(new Date(`${today.slice(0, 7)}-01T12:00`), 10));
  const { account } = await openBodyEvolution({ measurements: { [lastMonth]: { weight: 77 } } });
  await press('tab', 'Monitoring');
  await press('button', 'Change the date');
  await press('button', 'Previous month');
  await press('radio', dateService.format(lastMonth, 'PPPP'));
  await press('button', 'Confirm');
  expect(await screen.findByDisplayValue('77')).toBeVisible();

  await write('Weight', '76');
  await userEvent.press(save());
  await waitFor(() => expect(account.body.measurements).toEqual({ [lastMonth]: { weight: 76 } }));
  await waitFor(() => expect(save()).toBeDisabled());
  expect(await field('Weight')).toHaveDisplayValue('76');
});

it('keeps what is changed while it saves', async () => {
  const { account, backend } = await openBodyEvolution();
  // The page must have loaded before the spy is set, or its own queries would be held back, too.
  await field('Weight');
  // Taken before the spy replaces it, as the mock would otherwise call itself.
  const { fetch } = backend;
  let answer = () => {};
  jest.spyOn(backend, 'fetch').mockImplementation(async (...request) => {
    await new Promise<void>(resolve => {
      answer = resolve;
    });
    return fetch(...request);
  });
  await write('Weight', '80');
  await userEvent.press(save());
  await write('Arm', '31');
  await act(async () => answer());
  // The arm was changed after the save began, so it is not in the record and remains an edit that
  // enables saving again.
  await waitFor(() => expect(account.body.startingPoint).toEqual({ weight: 80 }));
  await waitFor(() => expect(save()).toBeEnabled());
  expect(await field('Arm')).toHaveDisplayValue('31');
});

it('asks nothing when changes are left that are being saved', async () => {
  const { account, backend, getScreens } = await openBodyEvolution();
  // The delay keeps the save running while Back is pressed.
  backend.faults.add({ operation: 'saveMyBodyStartingPoint', delayInMilliseconds: 300 });
  await write('Weight', '80');
  await userEvent.press(save());
  await press('button', 'Back');
  expect(getScreens()).toHaveLength(1);
  await waitFor(() => expect(account.body.startingPoint).toEqual({ weight: 80 }));
});

it('asks before unsaved changes are left', async () => {
  const { account, getScreens } = await openBodyEvolution();
  await write('Weight', '80');
  await press('button', 'Back');
  await press('button', 'Stay');
  expect(getScreens()).toHaveLength(2);
  expect(await field('Weight')).toHaveDisplayValue('80');
  await press('button', 'Back');
  await press('button', 'Leave');
  expect(getScreens()).toHaveLength(1);
  expect(account.body.startingPoint).toEqual({});
});

it('loads again on request when loading has failed', async () => {
  await openPage({
    name: 'BodyEvolution',
    page: BodyEvolutionPage,
    // Given without `isLasting`, so that the retry can succeed.
    prepare: app => app.backend.faults.add({ operation: 'myBodyEvolution', code: 'REFUSED' }),
  });
  await press('button', 'Retry');
  expect(await field('Weight')).toHaveDisplayValue('');
});
