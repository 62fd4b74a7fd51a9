import { useQuery } from '@apollo/client/react';
import { act, render, waitFor } from '@testing-library/react-native';
import { addDays } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { toast } from '~/core/errors/toast';
import { graphql } from '~/core/graphql';
import { FilterableFavoriteContentType, ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { wait } from '~/core/utils/promises';
import { PendingActivitySaver } from '~/features/activity/PendingActivitySaver';
import { useMyAppFavoriteVideoContents } from '~/features/favorites/lists/useMyAppFavoriteContents';
import { useToggleContentFavorite } from '~/features/favorites/useToggleContentFavorite';
import { DELETE_PLANNER_EVENT, updatePlannerEventMutation } from '~/features/planner/documents';
import { useAddPlannerEvents } from '~/features/planner/planning/useAddPlannerEvents';
import { useFollowPlannerChange } from '~/features/planner/useFollowPlannerChange';
import { useAppPlannedEvents } from '~/features/planner/usePlannedEvents';
import { useToggleSessionDone } from '~/features/programs/done/useToggleSessionDone';
import { useEnrollToProgramOnApp } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { useMyProgramsInProgressData } from '~/features/programs/inProgress/useMyProgramsInProgressData';
import { ProgramContextProvider } from '~/features/programs/ProgramContext';
import { SessionContextProvider } from '~/features/programs/SessionContext';
import { useSession } from '~/features/programs/session/useSession';
import { useToggleContentDone } from '~/features/video/details/useToggleContentDone';
import { createTestApp } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import { cards } from '../../../backend/catalogue/cards';
import { OutboxSender } from './OutboxSender';
import { getStoredRequests } from './storedRequests';
import { useChange } from './useChange';

const CONTENT = graphql(`query shownContent($id: ID!) { content(id: $id) { id isFavorite isDone } }`);

const videoIds = cards.all
  .filter(({ kind }) => kind === 'VIDEO')
  .slice(0, 3)
  .map(({ id }) => id);
const programIds = ['dumbbell-builder', 'yoga-from-zero'];
const days = [1, 2, 3].map(count => dateService.formatToCalendarDate(addDays(new Date(), count)));

/** What the screens show now, and all that can be pressed on them. */
type Screens = { shown: Record<string, unknown>; buttons: Record<string, () => unknown> };

function Video({ id, screens: { shown, buttons } }: { id: string; screens: Screens }) {
  const { isFavorite = false, isDone = false } = useQuery(CONTENT, { variables: { id } }).data?.content ?? {};
  shown[id] = { isFavorite, isDone };
  buttons[`favorite ${id}`] = useToggleContentFavorite({
    contentId: id,
    isFavorite,
    contentType: FilterableFavoriteContentType.Video,
  });
  buttons[`seen ${id}`] = useToggleContentDone({ contentId: id, isDone }).toggle;
  return null;
}

function Program({ id, screens }: { id: string; screens: Screens }) {
  const { program, session } = useSession({ id: `${id}-week-1-session-1`, programId: id });
  if (!program || !session) return null;
  screens.shown[id] = { status: program.myEnrollmentStatus, isDone: session.isDone };
  return (
    <ProgramContextProvider program={program}>
      <SessionContextProvider session={session}>
        <ProgramButtons program={program} buttons={screens.buttons} />
      </SessionContextProvider>
    </ProgramContextProvider>
  );
}

type ProgramButtonsProps = Pick<Screens, 'buttons'> & {
  program: NonNullable<ReturnType<typeof useSession>['program']>;
};

function ProgramButtons({ program, buttons }: ProgramButtonsProps) {
  const { id, myEnrollmentStatus, title } = program;
  const { enrollToProgram, unenrollFromProgram } = useEnrollToProgramOnApp({
    programId: id,
    myEnrollmentStatus,
    programTitle: title,
  });
  const { Confirmed } = ProgramEnrollmentStatus;
  buttons[`join ${id}`] = () =>
    myEnrollmentStatus === Confirmed ? unenrollFromProgram(null) : enrollToProgram('join_click', Confirmed);
  buttons[`session of ${id}`] = useToggleSessionDone({ isTimed: false, onDone() {} });
  return null;
}

function MySpace({ screens: { shown, buttons } }: { screens: Screens }) {
  const { myFavoriteContents } = useMyAppFavoriteVideoContents();
  const { myProgramsInProgress } = useMyProgramsInProgressData();
  const { eventsListByDay } = useAppPlannedEvents(days[0], days[days.length - 1]);
  const { addEventsToPlanner } = useAddPlannerEvents();
  const [deleteEvent] = useChange(DELETE_PLANNER_EVENT);
  const [moveEvent] = useChange(updatePlannerEventMutation);
  const followChange = useFollowPlannerChange();
  const events = days.flatMap(day => eventsListByDay[day] ?? []);
  shown.favorites = myFavoriteContents?.map(({ id }) => id).sort();
  shown.programs = myProgramsInProgress?.map(({ id }) => id).sort();
  shown.events = events.map(({ id, day }) => `${day} ${id}`).sort();
  buttons.plan = () => addEventsToPlanner({ contentId: videoIds[0] }, 'PlannerVideoEvent', days.slice(0, 2));
  buttons.delete = async () => {
    const { data } = events[0] ? await deleteEvent({ input: { eventId: events[0].id } }) : {};
    if (data) followChange(data.deletePlannerEvent.updatedDays);
  };
  buttons.move = async () => {
    const { data } = events[0] ? await moveEvent({ input: { eventId: events[0].id, day: days[2] } }) : {};
    if (data) followChange(data.updatePlannerEvent.updatedDays);
  };
  return null;
}

/** Numbers from 0 to 1, the same for the same seed. */
function createRandom(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockReturnValue();
  for (const show of ['showError', 'showSuccess'] as const) jest.spyOn(toast, show).mockReturnValue();
});
afterEach(() => jest.restoreAllMocks());

it.each([1, 2, 3])(
  'agrees with the server after a hundred presses on a bad network (%i)',
  async seed => {
    const random = createRandom(seed);
    const setAppState = driveAppState();
    const { account, backend, wrapper } = await createTestApp();
    const screens: Screens = { shown: {}, buttons: {} };
    render(
      <>
        <PendingActivitySaver />
        <OutboxSender />
        <MySpace screens={screens} />
        {videoIds.map(id => (
          <Video key={id} id={id} screens={screens} />
        ))}
        {programIds.map(id => (
          <Program key={id} id={id} screens={screens} />
        ))}
      </>,
      { wrapper },
    );
    await waitFor(() => expect(Object.keys(screens.buttons)).toHaveLength(13));

    let isBad = true;
    let runningCount = 0;
    const { fetch } = backend;
    jest.spyOn(backend, 'fetch').mockImplementation(async (address, options) => {
      const change = /"query":"mutation (\w+)/.exec(String(options?.body))?.[1];
      const luck = isBad && change ? random() : 1;
      runningCount += 1;
      try {
        if (isBad) await wait(random() * 30);
        if (luck < 0.15) throw new TypeError('The network is cut');
        if (luck < 0.2) return new Response(null, { status: 502 });
        if (luck < 0.25) backend.faults.add({ operation: change, code: 'REFUSED' });
        const answer = await fetch(address, options);
        if (isBad) await wait(random() * 30);
        if (luck > 0.25 && luck < 0.4) throw new TypeError('The answer is lost');
        return answer;
      } finally {
        runningCount -= 1;
      }
    });
    const settle = () =>
      act(async () => {
        for (let quietTurns = 0; quietTurns < 10; quietTurns = runningCount > 0 ? 0 : quietTurns + 1) await wait(5);
      });

    const names = Object.keys(screens.buttons);
    for (let count = 0; count < 100; count++) {
      await act(async () => {
        void screens.buttons[names[Math.floor(random() * names.length)]]();
        await wait(random() * 20);
      });
    }
    await settle();
    isBad = false;
    backend.faults.clear();
    // What is still unsure is settled when the user comes back to the app.
    setAppState('active');
    await settle();

    expect(await getStoredRequests()).toEqual([]);
    expect(screens.shown).toEqual({
      favorites: [...account.favoriteContentIds].sort(),
      programs: Object.keys(account.programEnrollments).sort(),
      events: account.plannerEvents.map(({ id, day }) => `${day} ${id}`).sort(),
      ...Object.fromEntries(
        videoIds.map(id => [
          id,
          { isFavorite: account.favoriteContentIds.includes(id), isDone: account.doneContentIds.includes(id) },
        ]),
      ),
      ...Object.fromEntries(
        programIds.map(id => [
          id,
          {
            status: account.programEnrollments[id] ?? null,
            isDone: account.doneSessionIds.includes(`${id}-week-1-session-1`),
          },
        ]),
      ),
    });
  },
  60_000,
);
