/*
 * Runs the planner page against a test backend with a clock set to the last day of a year. The
 * next day then lies in another month and year, so a change of day also has to turn the calendar.
 */
import { screen, userEvent, within } from '@testing-library/react-native';
import { driveAppState } from '~/test/driveAppState';
import { openPage } from '~/test/openPage';
import { PlannerPage } from './PlannerPage';

/**
 * The clock starts at the given day but keeps moving with real time, so that waiting for answers
 * still works. Without a zone the text means local time, and ten o'clock stays well away from
 * midnight.
 */
const fakeDay = (day: string) => jest.useFakeTimers({ advanceTimers: true, now: new Date(`${day}T10:00:00`) });

beforeEach(() => fakeDay('2026-12-31'));
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('keeps the chosen day in sight while the month is turned, and shows the new one when the day has changed', async () => {
  const setAppState = driveAppState();
  await openPage({
    name: 'Planner',
    page: PlannerPage,
    user: {
      plannerEvents: [
        { id: 'dal', type: 'RECIPE', day: '2026-12-31', contentId: 'RECIPE-red-lentil-dal' },
        { id: 'push', type: 'PROGRAM', day: '2027-01-01', contentId: 'PROGRAM-first-push-ups' },
      ],
    },
  });
  await screen.findByText('Red lentil dal');
  await userEvent.press(screen.getByRole('button', { name: 'Next month' }));
  expect(screen.getByRole('header', { name: 'January 2027' })).toBeVisible();
  // Turning the month doesn't choose a day, so the list still shows December 31 under January.
  expect(screen.getByText('Red lentil dal')).toBeVisible();

  await userEvent.press(screen.getByRole('button', { name: 'Previous month' }));
  // The day changes while the app is in the background, and the page notices on its return.
  setAppState('background');
  jest.setSystemTime(new Date('2027-01-01T10:00:00'));
  setAppState('active');
  expect(await screen.findByText('My First Push-Ups')).toBeVisible();
  expect(screen.getByRole('header', { name: 'January 2027' })).toBeVisible();
});

it('shows an empty day as one button', async () => {
  await openPage({ name: 'Planner', page: PlannerPage });
  const message = await screen.findByTestId('no-event-card');
  // The whole card can be pressed, so a button inside it would be one within another.
  expect(within(message).queryByRole('button')).toBeNull();
});

it('says that a planned content could not be loaded, and asks for it again', async () => {
  await openPage({
    name: 'Planner',
    page: PlannerPage,
    user: {
      plannerEvents: [{ id: 'dal', type: 'RECIPE', day: '2026-12-31', contentId: 'RECIPE-red-lentil-dal' }],
    },
    // The events themselves load; the fault hits the request for their content.
    prepare: ({ backend }) => backend.faults.add({ operation: 'EventContent', isNetworkCut: true }),
  });
  await userEvent.press(await screen.findByRole('button', { name: 'Retry' }));
  await screen.findByText('Red lentil dal');
});
