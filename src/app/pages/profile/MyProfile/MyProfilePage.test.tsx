/*
 * Opens the page as a tab on a test backend and checks the yearly figures, the refresh of old data
 * and the recovery from a failed first load. What shows depends on two places that the tests fill:
 * the account on the backend, and the last refresh date in storage, which brings up the update
 * card. Faults are added in `prepare` where they must already hold for the first load.
 */
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { subDays } from 'date-fns';
import { errorReporting } from '~/core/errors/errorReporting';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { storage } from '~/platform/storage';
import { openTabPage } from '~/test/openPage';
import type { ActiveTime } from '../../../../../backend/database';
import { MyProfilePage } from './MyProfilePage';

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
const thisYear = new Date().getFullYear();
/**
 * Activity of the current moment, given in hours and stored in seconds: `hours(2)` has 7200.
 */
const hours = (count: number): ActiveTime => ({
  date: new Date().toISOString(),
  seconds: count * 3600,
  kind: 'QRN',
  source: 'VIEWING_TIME',
});

beforeEach(() => jest.spyOn(errorReporting, 'recordError').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('shows what the user did in each year, and opens its history', async () => {
  const { getScreens } = await openTabPage({
    name: 'MyProfile',
    page: MyProfilePage,
    user: {
      createdAt: `${thisYear - 1}-01-15T12:00:00.000Z`,
      activeTimes: [{ ...hours(1), seconds: 3601 }],
      seenVideos: [{ id: '1', videoId: 'morning-yoga', date: `${thisYear - 1}-03-05T12:00:00.000Z` }],
    },
  });
  expect(await screen.findByText('Ada')).toBeVisible();
  // One hour and one second, 3601 seconds, show as 2 h: hours that have begun are rounded up.
  expect(await screen.findByText('2 h')).toBeVisible();

  await userEvent.press(screen.getByRole('tab', { name: `Activity ${thisYear - 1}` }));
  // The active time belongs to this year. Last year has only a seen video, which adds no hours.
  expect(await screen.findByText('0 h')).toBeVisible();
  await userEvent.press(screen.getByText('Video'));
  expect(getScreens().at(-1)).toEqual({ name: 'VideosHistory', params: { period: thisYear - 1 } });
});

it('offers to bring old figures up to date', async () => {
  // Three days are past the card's limit of two.
  const lastRefresh = subDays(new Date(), 3).toISOString();
  await storage.setItem(AsyncStorageKey.myProfileLastRefreshDate, JSON.stringify(lastRefresh));
  const { account, backend } = await openTabPage({
    name: 'MyProfile',
    page: MyProfilePage,
    // Lasts over several requests, so that the refresh below fails in this part too.
    prepare: app => app.backend.faults.add({ operation: 'getPeriodActivity', code: 'REFUSED', isLasting: true }),
  });
  await press('Got it');
  const isUnderstood = () => storage.getItem(AsyncStorageKey.hasAlreadySeenPullToRefreshExplanationModal);
  // Only this button stores that the gesture is understood, and the write ends some time after the
  // press.
  await waitFor(async () => expect(await isUnderstood()).toBe('true'));
  await screen.findByText('0 h');

  // Changed on the backend alone, so "2 h" can only appear if the press fetches again.
  account.activeTimes = [hours(2)];
  await press(/Update my data/);
  expect(await screen.findByText('2 h')).toBeVisible();
  // The total is new, but one part of the refresh was refused. The old date therefore stays, and
  // with it the card.
  expect(screen.getByText(/^Latest update of your data/)).toBeVisible();

  backend.faults.clear();
  await waitFor(() => {
    // A press during the last refresh does nothing.
    const [button] = screen.queryAllByRole('button', { name: /Update my data/ });
    if (button) fireEvent.press(button);
    expect(screen.queryByText(/^Latest update of your data/)).not.toBeOnTheScreen();
  });
});

it('shows name and totals after a refresh when the first attempt failed', async () => {
  await storage.setItem(AsyncStorageKey.myProfileLastRefreshDate, JSON.stringify(subDays(new Date(), 3).toISOString()));
  const { backend } = await openTabPage({
    name: 'MyProfile',
    page: MyProfilePage,
    user: { activeTimes: [hours(2)] },
    // With the network cut from the start, neither the name nor the totals can load.
    prepare: app => app.backend.faults.add({ isNetworkCut: true, isLasting: true }),
  });
  await screen.findAllByText('Hello!');
  await press(/Update my data/);
  backend.faults.clear();
  // The name is still absent here, so finding it below proves that it loaded after the cut had
  // ended.
  expect(screen.queryByText('Ada')).toBeNull();

  await press(/Update my data/);
  expect(await screen.findByText('2 h')).toBeVisible();
  expect(await screen.findByText('Ada')).toBeVisible();
});
