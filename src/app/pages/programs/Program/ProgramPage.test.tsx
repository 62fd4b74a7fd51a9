import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { subMinutes } from 'date-fns';
import { getQueryNameFromDocumentNode } from '~/core/client/getQueryNameFromDocumentNode';
import { dateService } from '~/core/dates/dateService';
import { getStringError } from '~/core/errors/errorCatalogue';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { wait } from '~/core/utils/promises';
import { GET_PLANNED_EVENTS_WITHOUT_CONTENTS } from '~/features/planner/documents';
import { GET_PROGRAM_BY_ID } from '~/features/programs/documents';
import { DONE_SESSION_FRAGMENT } from '~/features/programs/done/documents';
import { GET_ENROLLED_PROGRAMS } from '~/features/programs/progressDocuments';
import {
  firstSubsequentPrograms,
  GET_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS,
} from '~/features/programs/subsequent/documents';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { RootStackParams } from '~/navigation/routes';
import { env } from '~/platform/env';
import { storage } from '~/platform/storage';
import { openPage } from '~/test/openPage';
import { programs } from '../../../../../backend/catalogue/programs';
import type { User } from '../../../../../backend/database';
import type { Fault } from '../../../../../backend/faults';
import { SessionPage } from '../Session/SessionPage';
import { ProgramPage } from './ProgramPage';

const program = programs.get('back-to-it');
const sessionIds = program.sessions.map(({ id }) => id);
const other = programs.get('strong-foundations');

type Options = {
  user?: Partial<User>;
  params?: Partial<RootStackParams['Program']>;
  fault?: string;
  prepare?: Parameters<typeof openPage>[0]['prepare'];
};

async function openProgram({ user, params, fault, prepare }: Options = {}) {
  const app = await openPage({
    name: 'Program',
    page: ProgramPage,
    params: { id: program.id, pageContext: 'TRAINING', ...params },
    below: ['BottomTabNavigator'],
    user,
    prepare: prepare ?? (({ backend }) => fault && backend.faults.add({ operation: fault, code: 'REFUSED' })),
  });
  // As My space does below the page.
  const list = app.client.watchQuery({ query: GET_ENROLLED_PROGRAMS, variables: { limit: 4, offset: 0 } });
  list.subscribe(() => {});
  const getIdsInProgress = () =>
    app.client
      .readQuery({ query: GET_ENROLLED_PROGRAMS, variables: { limit: 4, offset: 0 } }, true)
      ?.me?.enrolledPrograms.map(({ id }) => id);
  const mutate = jest.spyOn(app.client, 'mutate');
  const countRequests = (operation: string) =>
    mutate.mock.calls.filter(([{ mutation }]) => getQueryNameFromDocumentNode(mutation) === operation).length;
  return { ...app, getIdsInProgress, countRequests };
}

const findButton = (name: string) => screen.findByRole('button', { name });

it('joins once, however often it is pressed, and every list follows', async () => {
  const { account, getIdsInProgress, countRequests } = await openProgram({
    user: { programEnrollments: { [other.id]: 'CONFIRMED' } },
  });
  await waitFor(() => expect(getIdsInProgress()).toEqual([other.id]));
  const join = await findButton('Join');
  fireEvent.press(join);
  fireEvent.press(join);

  await screen.findByText('You joined the program');
  expect(countRequests('enrollToProgram')).toBe(1);
  expect(account.programEnrollments).toMatchObject({ [program.id]: 'CONFIRMED' });
  expect(screen.getByRole('button', { name: 'Resume' })).toBeEnabled();
  expect(screen.getByRole('tab', { name: 'The sessions' })).toBeSelected();
  await waitFor(() => expect(getIdsInProgress()).toEqual([program.id, other.id]));
});

it('shows its name without a picture', async () => {
  const replaced = jest.replaceProperty<{ image: object | null }, 'image'>(program, 'image', null);
  await openProgram();
  expect(await screen.findByRole('header', { name: program.title.en })).toBeVisible();
  replaced.restore();
});

it('leaves a session done that is ticked while joining waits for its answer', async () => {
  const { client } = await openProgram({
    prepare: ({ backend }) => backend.faults.add({ operation: 'enrollToProgram', delayInMilliseconds: 1000 }),
  });
  fireEvent.press(await findButton('Join'));
  fireEvent.press(await screen.findByRole('tab', { name: 'The sessions' }));
  fireEvent.press((await screen.findAllByRole('button', { name: 'End session' }))[0]);
  await screen.findByText('You joined the program');
  const session = { id: `Session:${sessionIds[0]}`, fragment: DONE_SESSION_FRAGMENT };
  expect(client.cache.readFragment(session)?.isDone).toBe(true);
});

it('takes everything back when the server lets nobody join', async () => {
  const fault = { operation: 'enrollToProgram', code: 'REFUSED', delayInMilliseconds: 500 };
  const { client, getIdsInProgress } = await openProgram({
    user: { programEnrollments: { [other.id]: 'CONFIRMED' }, doneSessionIds: [sessionIds[0]] },
    prepare: ({ backend }) => backend.faults.add(fault),
  });
  const session = { id: `Session:${sessionIds[0]}`, fragment: DONE_SESSION_FRAGMENT };
  const isDone = () => client.cache.readFragment(session, true)?.isDone;
  fireEvent.press(await findButton('Join'));
  await waitFor(() => expect(isDone()).toBe(false));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Join' })).toBeEnabled());
  expect(screen.queryByText('You joined the program')).toBeNull();
  expect(screen.getByRole('tab', { name: 'About' })).toBeSelected();
  expect(getIdsInProgress()).toEqual([other.id]);
  expect(isDone()).toBe(true);
  expect(await storage.getItem(AsyncStorageKey.alreadyHadMySpaceFilled)).toBeNull();
});

it('finishes a program with whichever session is left, and goes on with it when one is taken back', async () => {
  const [first, , last] = program.weeks[1].sessions.map(({ id }) => id);
  const { account, getIdsInProgress, getScreens } = await openProgram({
    user: {
      programEnrollments: { [program.id]: 'CONFIRMED' },
      doneSessionIds: sessionIds.filter(id => id !== first && id !== last),
    },
  });
  await screen.findByRole('tab', { name: 'The sessions', selected: true });
  fireEvent.press((await screen.findAllByRole('button', { name: 'End session' }))[1]);
  await screen.findByText('Session done');
  expect(account.doneSessionIds).toContain(last);
  expect(getIdsInProgress()).toEqual([program.id]);
  expect(getScreens().at(-1)?.name).toBe('Program');

  fireEvent.press(screen.getByRole('button', { name: 'End session' }));
  await waitFor(() => expect(getScreens().at(-1)?.name).toBe('ProgramSuccess'));
  expect(account.finishedPrograms).toMatchObject([{ programId: program.id }]);
  expect(getIdsInProgress()).toEqual([]);

  act(() => navigate('Program', { id: program.id, pageContext: 'TRAINING' }));
  fireEvent.press((await screen.findAllByRole('button', { name: 'Session done' }))[0]);
  await waitFor(() => expect(account.finishedPrograms).toEqual([]));
  expect(getIdsInProgress()).toEqual([program.id]);
});

it('ticks off what was planned for today with the session, and takes that back with its mark', async () => {
  const day = dateService.getToday();
  const today = { query: GET_PLANNED_EVENTS_WITHOUT_CONTENTS, variables: { startDay: day, endDay: day } };
  const { client } = await openProgram({
    user: {
      programEnrollments: { [program.id]: 'CONFIRMED' },
      plannerEvents: [{ id: 'event', type: 'PROGRAM', day, contentId: `PROGRAM-${program.id}` }],
    },
    prepare: ({ client }) => client.query(today),
  });
  const getEvents = () => client.readQuery(today)?.me?.plannedEvents.plannedDays[0].eventsList;
  for (const [name, isValidated] of [['End session', true] as const, ['Session done', false] as const]) {
    fireEvent.press((await screen.findAllByRole('button', { name }))[0]);
    await waitFor(() => expect(getEvents()).toMatchObject([{ isValidated }]));
  }
});

it('leads to the next session, and shows the week in which it stands', async () => {
  const [firstWeek, secondWeek] = program.weeks;
  const { getScreens } = await openProgram({
    user: {
      programEnrollments: { [program.id]: 'CONFIRMED' },
      doneSessionIds: firstWeek.sessions.map(({ id }) => id),
    },
  });
  await userEvent.press(await findButton('Resume'));
  const [next] = secondWeek.sessions;
  expect(getScreens().at(-1)).toEqual({
    name: 'Session',
    params: { id: next.id, programId: program.id, pageContext: 'TRAINING' },
  });
});

describe('a session that is ticked here while its time runs', () => {
  const { id } = programs.get('dumbbell-builder');
  const sessionId = `${id}-week-1-session-1`;

  async function tick(prepare?: Options['prepare']) {
    const timerId = `session_${sessionId}_ada`;
    const startDate = subMinutes(new Date(), 15);
    const timer = { timerType: 'STOPWATCH', status: 'RUNNING', startDate, previouslyAccumulatedTimeInSeconds: 0 };
    await storage.setItem(AsyncStorageKey.timersById, JSON.stringify({ [timerId]: { ...timer, persist: true } }));
    const app = await openProgram({ params: { id }, user: { programEnrollments: { [id]: 'CONFIRMED' } }, prepare });
    await userEvent.press(await screen.findByRole('tab', { name: 'The sessions' }));
    await userEvent.press((await screen.findAllByRole('button', { name: 'End session' }))[0]);
    return app;
  }

  it('stops it, and asks for it', async () => {
    await tick();
    await screen.findByText('Add training time');
    screen.getByDisplayValue('15');
    expect(await storage.getItem(AsyncStorageKey.timersById)).toBe('{}');
  });

  it.each<[string, Fault]>([
    ['the answers were lost', { isAnswerLost: true }],
    ['there was no network', { isNetworkCut: true }],
  ])('asks for it on its own page, too, when %s and the app has ended', async (_, fault) => {
    const { account: user } = await tick(({ backend }) => {
      for (const operation of ['markSessionAsDone', 'sessionMark']) {
        backend.faults.add({ operation, ...fault, isLasting: true });
      }
    });
    await screen.findByText(getStringError('NETWORK'));
    await waitFor(async () => expect(await storage.getItem(AsyncStorageKey.timersById)).toContain('_doubt'));
    screen.unmount();

    const params = { id: sessionId, programId: id, pageContext: NavigationTabRef.Training };
    const { account } = await openPage({ name: 'Session', page: SessionPage, params, user });
    // Then the session isn't done yet.
    if (fault.isNetworkCut) {
      await waitFor(async () => expect(await storage.getItem(AsyncStorageKey.timersById)).not.toContain('_doubt'));
      await userEvent.press((await screen.findAllByRole('button', { name: 'End session' }))[0]);
    }
    await screen.findByText('Add training time');
    expect(account.activeTimes).toEqual([]);
  });
});

it('shows what the phone knows of a program when the server fails', async () => {
  const variables = { id: program.id, FEATURE_FLAG_SWITCH_VIDEO_QUALITY: env.FEATURE_FLAG_SWITCH_VIDEO_QUALITY };
  await openProgram({
    prepare: async ({ client, backend }) => {
      await client.query({ query: GET_PROGRAM_BY_ID, variables });
      backend.faults.add({ operation: 'appProgramById', code: 'REFUSED' });
    },
  });
  await screen.findByText(getStringError('UNKNOWN'));
  expect(screen.getByRole('button', { name: 'Join' })).toBeVisible();
});

it('starts a finished program again, without its old marks coming back', async () => {
  const { account, getIdsInProgress, countRequests } = await openProgram({
    user: { programEnrollments: { [program.id]: 'CONFIRMED' }, doneSessionIds: sessionIds },
  });
  await userEvent.press(await findButton('Restart'));
  const confirm = await screen.findByTestId('Confirm-RESTART');
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  await screen.findByText('Program reset');
  expect(countRequests('resetProgramDoneSessions')).toBe(1);
  expect(account.doneSessionIds).toEqual([]);
  await waitFor(() => expect(getIdsInProgress()).toEqual([program.id]));
  await findButton('Resume');
  expect(screen.queryAllByRole('button', { name: 'Session done' })).toEqual([]);
});

it('leaves a program that was too hard for others that are not', async () => {
  const { account, getScreens, getIdsInProgress, client } = await openProgram({
    user: { programEnrollments: { [program.id]: 'CONFIRMED' } },
  });
  await userEvent.press(await findButton('Unsubscribe from the program'));
  await userEvent.press(screen.getByText("It's too hard"));
  await userEvent.press(screen.getByTestId('Confirm-UNSUBSCRIBE'));

  await screen.findByText(/looking for the best programs/);
  expect(account.programEnrollments).toEqual({});
  expect(getIdsInProgress()).toEqual([]);
  await waitFor(() => expect(getScreens().map(({ name }) => name)).toEqual(['BottomTabNavigator']), { timeout: 4000 });
  expect(getScreens()[0].params).toEqual({ screen: 'Training', params: { focusOn: 'subsequentPrograms' } });
  const next = client.readQuery({ query: GET_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS, variables: firstSubsequentPrograms });
  expect(next?.me?.recommendedSubsequentPrograms).not.toEqual([]);
});

it('stays where it is when the user no longer waits for having left', async () => {
  const { getScreens } = await openProgram({ user: { programEnrollments: { [program.id]: 'CONFIRMED' } } });
  await userEvent.press(await findButton('Unsubscribe from the program'));
  // Both before any answer can come.
  fireEvent.press(screen.getByRole('button', { name: 'Skip' }));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await screen.findByText('You are unsubscribed');
  await act(() => wait(50));
  expect(getScreens().at(-1)?.name).toBe('Program');
});
