/*
 * Tests the player page against a test backend whose faults can cut or delay single operations.
 * The player itself is replaced by a mock that renders nothing; the tests read the props it last
 * received and call its callbacks to act as the playing video. They cover the seen mark, the visit
 * log, autoplay, failed and missing videos, and personal notes, which belong to a user and so are
 * checked while switching accounts.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { getStringError } from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { setUser } from '~/core/userActions';
import { setVideoPersonalNote } from '~/features/video/notes/personalNotesSlice';
import { Player } from '~/features/video/Player/Player';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { openPage } from '~/test/openPage';
import type { Fault } from '../../../../../backend/faults';
import { PlayerPage } from './PlayerPage';

/** The tests say what happens in it. */
jest.mock('~/features/video/Player/Player', () => ({ Player: jest.fn(() => null) }));

const contentId = 'VIDEO-band-glutes';

type Options = { faults?: Fault[]; contentId?: string; categoryId?: string; autoplay?: true };

/**
 * Everything but the faults goes into the route params, where a contentId given by the test
 * replaces the default. The page below, Planner, is what the visit log later reports as fromPage.
 */
async function openVideo({ faults = [], ...params }: Options = {}) {
  const page = await openPage({
    name: 'Player',
    page: PlayerPage,
    params: { contentId, pageContext: NavigationTabRef.Training, ...params },
    below: ['Planner'],
    // The faults must stand before the page opens, or its first query would slip past them.
    prepare: ({ backend }) => faults.forEach(backend.faults.add),
  });
  const { firstName, gender, createdAt, locale } = page.account;
  return {
    ...page,
    // Switches the user by changing the id alone; the other fields are those of the account the
    // page was opened with.
    signIn: (id: string) => act(() => page.store.dispatch(setUser({ id, firstName, gender, createdAt, locale }))),
  };
}

/**
 * Reads the latest render, so call it again after each change instead of keeping the props.
 */
const getPlayer = () => {
  const [props] = jest.mocked(Player).mock.lastCall ?? [];
  if (!props) throw new Error('No player');
  return props;
};
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

async function writeNote(note: string) {
  await press('Notes');
  const field = screen.getByPlaceholderText('Add the date, your reps and weights...');
  await userEvent.clear(field);
  // An empty note is written by clearing the field and typing nothing.
  if (note) await userEvent.type(field, note);
  await press(i18n._('Validate'));
}

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('marks a watched video as seen once, and takes the mark back with a press', async () => {
  const { account } = await openVideo();
  await screen.findByText('Glutes with a band');
  act(() => getPlayer().onVideoSeen?.());
  await waitFor(() => expect(account.doneContentIds).toEqual([contentId]));
  // If a second report toggled the mark, the press below would set it again instead of taking it
  // back, and the last expectation would fail.
  act(() => getPlayer().onVideoSeen?.());

  await press('Seen');
  await waitFor(() => expect(account.doneContentIds).toEqual([]));
});

it('takes back a mark that the server did not get', async () => {
  // The lasting fault keeps the mark from ever reaching the server, so the button has to return to
  // unpressed after the error message.
  await openVideo({ faults: [{ operation: 'markContentAsDone', isNetworkCut: true, isLasting: true }] });
  await press('Seen');
  await screen.findByText(getStringError('NETWORK'));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Seen' }).props['aria-pressed']).toBe(false));
});

it.each([
  ['who marks it as seen', false],
  ['nobody who has gone on meanwhile', true],
])('congratulates %s', async (_, isLeft) => {
  const showSuccess = jest.spyOn(toast, 'showSuccess');
  // The delay leaves time to go to another page before the server answers.
  await openVideo({ faults: [{ operation: 'markContentAsDone', delayInMilliseconds: 300 }] });
  await press('Seen');
  if (isLeft) act(() => navigate('MarketingFeed'));
  // The toast comes in both cases and tells that the answer has arrived. Only then does a missing
  // congratulation prove anything.
  await waitFor(() => expect(showSuccess).toHaveBeenCalled());
  // Hidden elements count, so a congratulation on the page left behind would be found as well.
  const congratulation = screen.queryByText('You have validated', { includeHiddenElements: true });
  expect(!!congratulation).toBe(!isLeft);
});

it('logs a visit with the names of the video and its category, and plays by itself only until the page is left', async () => {
  const logVisit = jest.spyOn(analytics, 'logVideoVisit');
  const logLeave = jest.spyOn(analytics, 'logVideoLeave');
  await openVideo({ categoryId: 'coach-clara', autoplay: true });
  await screen.findByText('Glutes with a band');
  const names = { categoryName: 'Clara Estrevel', videoName: 'Glutes with a band' };
  // Comparing the whole list of calls also proves that there was just one visit, logged with both
  // names already known.
  expect(logVisit.mock.calls).toEqual([[{ ...names, fromPage: 'Planner' }]]);
  expect(getPlayer().autoplay).toBe(true);

  act(() => navigate('MarketingFeed'));
  // The page is left at once, hence 0.
  expect(logLeave.mock.calls).toEqual([[{ ...names, timeSpentOnPage: 0 }]]);
  expect(getPlayer().autoplay).toBe(false);
});

it('offers to try again when the video could not be fetched', async () => {
  // Without isLasting the fault hits the first request only, so the retry gets through.
  await openVideo({ faults: [{ operation: 'ContentWithVideoById', isNetworkCut: true }] });
  await press('Retry');
  await screen.findByText('Glutes with a band');
});

it('says that a video has gone, also while it is asked for again', async () => {
  const { backend } = await openVideo({ contentId: 'gone' });
  // Added after the first answer, so that it slows down just the retry. The message is checked
  // while that request is still under way, and the enabled button marks its end.
  backend.faults.add({ operation: 'ContentWithVideoById', delayInMilliseconds: 100 });
  await press('Retry');
  expect(screen.getByText('Oops...')).toBeVisible();
  await waitFor(() => expect(screen.getByRole('button', { name: 'Retry' })).toBeEnabled());
});

it('shows a note as soon as it is written, to its writer alone', async () => {
  const { signIn } = await openVideo();
  await writeNote('3 x 12, 10 kg');
  await screen.findByRole('button', { name: 'My note', expanded: true });

  // The note is hidden from the other user but not lost: it returns with its writer's id, ada.
  signIn('grace');
  expect(screen.queryByText('My note')).toBeNull();
  signIn('ada');
  await screen.findByText('My note');
});

it('shows a note without an owner to everybody, until somebody empties it', async () => {
  const { signIn, store } = await openVideo();
  // Put into the store directly and without a user, as the page itself writes notes with an owner.
  act(() => store.dispatch(setVideoPersonalNote(contentId, { id: contentId, note: 'From an older version' })));
  await screen.findByText('My note');
  signIn('grace');
  await screen.findByText('My note');

  // Grace empties the note that belongs to nobody, so it must be gone for ada, too, and not only
  // hidden from grace.
  await writeNote('');
  expect(screen.queryByText('My note')).toBeNull();
  signIn('ada');
  expect(screen.queryByText('My note')).toBeNull();
});
