import { act, renderHook, screen, userEvent, waitFor } from '@testing-library/react-native';
import { subMinutes } from 'date-fns';
import { analytics } from '~/analytics/analytics';
import { deliverOutbox } from '~/core/client/outbox';
import { getStoredRequests } from '~/core/client/storedRequests';
import { getStringError } from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { wait } from '~/core/utils/promises';
import { fetchMyActivity } from '~/features/activity/fetchMyActivity';
import { useMyActivitySection } from '~/features/activity/useMyActivitySection';
import { GET_PROGRAM_BY_ID } from '~/features/programs/documents';
import { ENROLL_TO_PROGRAM_FRAGMENT } from '~/features/programs/enrollment/documents';
import { GET_SESSION_BY_ID } from '~/features/programs/sessionDocuments';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { env } from '~/platform/env';
import { storage } from '~/platform/storage';
import { openPage } from '~/test/openPage';
import { programs } from '../../../../../backend/catalogue/programs';
import type { Backend } from '../../../../../backend/createBackend';
import type { User } from '../../../../../backend/database';
import type { Fault } from '../../../../../backend/faults';
import { SessionPage } from './SessionPage';

const exercises = { programId: 'dumbbell-builder', id: 'dumbbell-builder-week-1-session-1' };
const videos = { programId: 'yoga-from-zero', id: 'yoga-from-zero-week-1-session-1' };

type Options = {
  /** All other sessions of the program are done. */
  isLastLeft?: boolean;
  /** They were when the phone last showed the program. On another device the user has gone on since then. */
  wasLastLeft?: boolean;
  /** The app was closed since the user has started the session. */
  minutesSinceStart?: number;
  startedBy?: string;
  /** What the server has kept of an earlier run of the app. */
  user?: User;
  faults?: Fault[];
  /** Fields that the server answers otherwise, by their name. */
  answers?: Record<string, unknown>;
};

async function openSession(
  session: typeof exercises,
  { isLastLeft, wasLastLeft, minutesSinceStart, startedBy = 'ada', user, faults = [], answers }: Options = {},
) {
  if (minutesSinceStart) {
    const id = `session_${session.id}_${startedBy}`;
    const startDate = subMinutes(new Date(), minutesSinceStart);
    const timer = { timerType: 'STOPWATCH', id, status: 'RUNNING', startDate, previouslyAccumulatedTimeInSeconds: 0 };
    await storage.setItem(AsyncStorageKey.timersById, JSON.stringify({ [id]: { ...timer, persist: true } }));
  }
  const page = await openPage({
    name: 'Session',
    page: SessionPage,
    params: { ...session, pageContext: NavigationTabRef.Training },
    below: ['BottomTabNavigator'],
    user,
    async prepare({ backend, account, client }) {
      const others = programs.get(session.programId).sessions.filter(({ id }) => id !== session.id);
      const otherIds = others.map(({ id }) => id);
      if (wasLastLeft !== undefined) {
        account.doneSessionIds = wasLastLeft ? otherIds : [];
        const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = env;
        const variables = { id: session.programId, FEATURE_FLAG_SWITCH_VIDEO_QUALITY };
        await client.query({ query: GET_PROGRAM_BY_ID, variables });
        account.doneSessionIds = [];
      }
      faults.forEach(backend.faults.add);
      if (answers) changeAnswers(backend, answers);
      if (isLastLeft) account.doneSessionIds.push(...otherIds);
      // As the app does when it starts.
      await deliverOutbox(client);
    },
  });
  // The user may be asked something at once.
  await screen.findByText('Share session', { includeHiddenElements: true });
  return page;
}

function changeAnswers(backend: Backend, answers: Record<string, unknown>) {
  const { fetch } = backend;
  jest.spyOn(backend, 'fetch').mockImplementation(async (...request) => {
    const response = await fetch(...request);
    const change = (key: string, value: unknown) => (Object.hasOwn(answers, key) ? answers[key] : value);
    return Response.json(JSON.parse(await response.text(), change), response);
  });
}

const lostMark = { operation: 'markSessionAsDone', isAnswerLost: true, isLasting: true };

/** The network goes with the press, and the app is closed. Gives what the server has by then. */
async function endBeforeRestart(session: typeof exercises, options: Options) {
  const { account, backend } = await openSession(session, options);
  backend.faults.add({ isNetworkCut: true, isLasting: true });
  await press('End session');
  await act(() => wait(300));
  screen.unmount();
  return account;
}

const press = async (name: string) => userEvent.press((await screen.findAllByRole('button', { name }))[0]);
/** On the screen, messages wait for each other. */
const expectTimeMessage = () =>
  expect(toast.showSuccess).toHaveBeenCalledWith(expect.stringContaining('your activity time was taken care of'));
const isTimed = () => screen.queryByRole('timer') !== null;

beforeEach(async () => {
  await storage.clear();
  await storage.setItem(AsyncStorageKey.hasAlreadySeenStartSessionTooltip, 'true');
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(toast, 'showSuccess');
});
afterEach(() => jest.restoreAllMocks());

it('goes on timing a session after a restart of the app, and records the time with the session', async () => {
  const logDone = jest.spyOn(analytics, 'logSessionDone');
  const { account, client, wrapper } = await openSession(exercises, { minutesSinceStart: 15 });
  expect(await screen.findByText(/^00:1[5-9]:/)).toBeVisible();
  // The profile has been opened before.
  await fetchMyActivity(client);

  await press('End session');
  await waitFor(expectTimeMessage);
  expect(isTimed()).toBe(false);
  expect(account.doneSessionIds).toEqual([exercises.id]);
  expect(account.programEnrollments).toEqual({ [exercises.programId]: 'CONFIRMED' });
  expect(account.activeTimes).toMatchObject([{ kind: 'QRN', source: 'SESSION_STOPWATCH' }]);
  expect(logDone.mock.lastCall?.[0].timeInSeconds).toBeGreaterThanOrEqual(900);
  const { result } = renderHook(useMyActivitySection, { wrapper });
  await waitFor(() => expect(result.current.activity.sevenDays.doneSessionsCount).toBe(1));
});

it.each([
  ['a video without a content', videos, { content: null }, ['Visio', 'Download']],
  ['sets that are still empty', exercises, { exercises: [] }, ['Share session']],
])('keeps the buttons that go with %s', async (_, session, answers, buttons) => {
  await openSession(session, { answers });
  for (const name of buttons) expect(screen.getByRole('button', { name })).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Favorite' })).toBeNull();
});

it('leaves the time of others who use the phone alone', async () => {
  await openSession(exercises, { minutesSinceStart: 15, startedBy: 'bob' });
  await screen.findByRole('button', { name: 'Start session' });
  expect(isTimed()).toBe(false);
});

it('counts the time once when the mark is taken back and set again while it is being sent', async () => {
  const { account } = await openSession(exercises, {
    minutesSinceStart: 15,
    faults: [{ operation: 'logActiveTime', delayInMilliseconds: 500 }],
  });
  await press('End session');
  await press('Session done');
  await press('End session');
  await waitFor(expectTimeMessage);
  await waitFor(() => expect(account.doneSessionIds).toEqual([exercises.id]));
  expect(account.activeTimes).toHaveLength(1);
});

it('keeps a session that the phone knows when the server fails', async () => {
  const { backend, client } = await openSession(exercises);
  backend.faults.add({ operation: 'sessionById', code: 'REFUSED' });
  await act(() => client.refetchQueries({ include: [GET_SESSION_BY_ID] }).catch(() => {}));
  expect(screen.getByText('Share session')).toBeVisible();
});

it('takes back a mark that found no network, and asks for the time when it is set again', async () => {
  const { account, backend } = await openSession(exercises, {
    minutesSinceStart: 15,
    faults: [{ operation: 'markSessionAsDone', isNetworkCut: true, isLasting: true }],
  });
  await press('End session');
  await screen.findByText(getStringError('NETWORK'));
  await waitFor(() => expect(screen.queryAllByRole('button', { name: 'End session' }).length).toBe(2));
  expect(isTimed()).toBe(true);
  expect(account).toMatchObject({ doneSessionIds: [], activeTimes: [], doneSessions: [] });

  backend.faults.clear();
  await press('End session');
  await screen.findByText('Add training time');
  screen.getByDisplayValue('15');
  expect(isTimed()).toBe(false);
  expect(account.activeTimes).toEqual([]);
});

it('records a session whose mark has reached the server without an answer', async () => {
  const { account } = await openSession(exercises, { minutesSinceStart: 15, faults: [lostMark] });
  await press('End session');
  await screen.findByText(getStringError('NETWORK'));
  await waitFor(expectTimeMessage);
  expect(account).toMatchObject({ activeTimes: [{ kind: 'QRN' }], doneSessions: [{}] });
  expect(account.programEnrollments).toEqual({ [exercises.programId]: 'CONFIRMED' });
});

it('asks for the time of such a session after a restart of the app, and counts the session', async () => {
  const user = await endBeforeRestart(exercises, { minutesSinceStart: 15, faults: [lostMark] });
  const { account } = await openSession(exercises, { user });
  await screen.findByText('Add training time');
  screen.getByDisplayValue('15');
  expect(isTimed()).toBe(false);
  expect(account).toMatchObject({ activeTimes: [], doneSessions: [{}] });
});

it.each([
  ['was lost', lostMark],
  ['has to wait for an update of the app', { operation: 'markSessionAsDone', code: 'INCOMPATIBLE_VERSION' }],
])('counts a session and the program that it ends once after a restart when its mark %s', async (_, fault) => {
  const user = await endBeforeRestart(videos, { isLastLeft: true, faults: [fault] });
  expect(user).toMatchObject({ doneSessions: [] });
  const { account } = await openSession(videos, { user });
  await waitFor(() => expect(account.finishedPrograms).toHaveLength(1));
  await act(() => wait(100));
  expect([account.doneSessions, account.finishedPrograms].map(list => list.length)).toEqual([1, 1]);
});

it('leaves a mark to the device that has set it once the server has said that it has none of this one', async () => {
  const faults = [
    { operation: 'markSessionAsDone', isNetworkCut: true, isLasting: true },
    // Long enough for the doubt to reach the device.
    { operation: 'sessionMark', delayInMilliseconds: 100, isLasting: true },
  ];
  const { account, client } = await openSession(videos, { faults });
  await press('End session');
  await screen.findByText(getStringError('NETWORK'));
  await waitFor(async () => expect(await storage.getItem(AsyncStorageKey.timersById)).toBe('{}'));

  account.doneSessionIds = [videos.id];
  await act(() => client.refetchQueries({ include: [GET_SESSION_BY_ID] }));
  await screen.findByText('Session done', { includeHiddenElements: true });
  await act(() => wait(100));
  expect(account.doneSessions).toEqual([]);
});

it('ends the session although the program could not be joined', async () => {
  const { account, backend } = await openSession(exercises, { minutesSinceStart: 15 });
  await waitFor(() => expect(account.programEnrollments).toEqual({ [exercises.programId]: 'PENDING' }));
  backend.faults.add({ operation: 'enrollToProgram', code: 'REFUSED' });

  await press('End session');
  await waitFor(() => expect(isTimed()).toBe(false));
  expect(account).toMatchObject({ doneSessionIds: [exercises.id], activeTimes: [{ kind: 'QRN' }] });
});

it('stays in a program that was joined before the answer to the silent enrolment came', async () => {
  const { account, client } = await openSession(exercises, {
    minutesSinceStart: 15,
    faults: [{ operation: 'enrollToProgram', delayInMilliseconds: 1000 }],
  });
  const getStatus = () =>
    client.readFragment({ id: `Program:${exercises.programId}`, fragment: ENROLL_TO_PROGRAM_FRAGMENT })
      ?.myEnrollmentStatus;
  await waitFor(() => expect(getStatus()).toBe('PENDING'));
  await press('End session');
  await waitFor(() => expect(account.programEnrollments).toEqual({ [exercises.programId]: 'CONFIRMED' }));
  await act(() => wait(1200));
  expect(getStatus()).toBe('CONFIRMED');
});

it.each([
  ['was refused', { code: 'REFUSED' }, false],
  ['found neither room on the device nor a network', { isNetworkCut: true, isLasting: true }, true],
])('asks for the time that %s', async (_, fault, isDeviceFull) => {
  await openSession(exercises, { minutesSinceStart: 15, faults: [{ operation: 'logActiveTime', ...fault }] });
  if (isDeviceFull) jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'));
  await press('End session');
  await screen.findByText('Add training time');
  screen.getByDisplayValue('15');
  expect(isTimed()).toBe(false);
  expect(toast.showSuccess).not.toHaveBeenCalledWith(expect.stringContaining('taken care of'));
  expect(await getStoredRequests()).toEqual([]);
});

it('asks for a time that nobody trains', async () => {
  const { account } = await openSession(exercises, { minutesSinceStart: 7 * 60 });
  await press('End session');
  await screen.findByText('Add training time');
  expect(account.activeTimes).toEqual([]);
});

it('brings all that follows a mark to the server later, once, when the connection breaks after it', async () => {
  const lost = { isAnswerLost: true, isLasting: true };
  const { account, backend, client } = await openSession(exercises, {
    minutesSinceStart: 15,
    isLastLeft: true,
  });
  await waitFor(() => expect(account.programEnrollments).toEqual({ [exercises.programId]: 'PENDING' }));
  backend.faults.add({ operation: 'logActiveTime', ...lost });
  for (const operation of ['enrollToProgram', 'logDoneSessionActivity', 'logFinishedProgramActivity']) {
    backend.faults.add({ operation, isNetworkCut: true, isLasting: true });
  }
  await press('End session');
  await waitFor(expectTimeMessage);
  expect(screen.queryByText('Add training time')).toBeNull();
  expect(account).toMatchObject({ doneSessionIds: expect.arrayContaining([exercises.id]), doneSessions: [] });

  backend.faults.clear();
  await act(() => deliverOutbox(client));
  expect(account.programEnrollments).toEqual({ [exercises.programId]: 'CONFIRMED' });
  expect([account.activeTimes, account.doneSessions, account.finishedPrograms].map(list => list.length)).toEqual([
    1, 1, 1,
  ]);
  expect(await getStoredRequests()).toEqual([]);
});

it('warns before a timed session is left', async () => {
  const { getScreens } = await openSession(exercises);
  await press('Start session');
  expect(isTimed()).toBe(true);

  await press('Back');
  await press('Stay');
  expect(getScreens()).toHaveLength(2);
  expect(isTimed()).toBe(true);

  await press('Back');
  await press('Leave');
  expect(getScreens()).toHaveLength(1);
  await waitFor(async () => expect(await storage.getItem(AsyncStorageKey.timersById)).toBe('{}'));
});

it('keeps nobody on a session whose end is being saved', async () => {
  const faults = [{ operation: 'markSessionAsDone', delayInMilliseconds: 500 }];
  const { account, getScreens } = await openSession(exercises, { minutesSinceStart: 15, faults });
  await press('End session');
  await press('Back');
  expect(getScreens()).toHaveLength(1);
  await waitFor(expectTimeMessage);
  expect(account.activeTimes).toHaveLength(1);
});

it('asks how long the last session of a program took before it celebrates', async () => {
  const { getScreens } = await openSession(exercises, { isLastLeft: true });
  await press('End session');
  await screen.findByText('Add training time');
  expect(getScreens().at(-1)?.name).toBe('Session');

  await press('Close');
  await waitFor(() => expect(getScreens().at(-1)?.name).toBe('ProgramSuccess'));
});

it('ends a program with its last session', async () => {
  const { account, getScreens } = await openSession(videos, { isLastLeft: true });
  await waitFor(() => expect(account.programEnrollments).toEqual({ [videos.programId]: 'PENDING' }));

  await press('End session');
  await waitFor(() =>
    expect(getScreens().at(-1)).toEqual({
      name: 'ProgramSuccess',
      params: { programId: videos.programId, pageContext: 'TRAINING', nextStep: 'back' },
    }),
  );
  expect(account.finishedPrograms).toMatchObject([{ programId: videos.programId }]);
  expect(account.programEnrollments).toEqual({ [videos.programId]: 'CONFIRMED' });
  expect(account.activeTimes).toEqual([]);
});

it.each([
  ['done all others', { wasLastLeft: false, isLastLeft: true }, 1],
  ['restarted the program', { wasLastLeft: true, isLastLeft: false }, 0],
])('knows whether a session is the last when the user has %s on another device', async (_, options, count) => {
  const { account } = await openSession(videos, options);
  await press('End session');
  await screen.findByText('Session done');
  expect(account.finishedPrograms).toHaveLength(count);
});
