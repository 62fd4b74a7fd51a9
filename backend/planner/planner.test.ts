/** @jest-environment node */
import { createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';
import { dayOf } from '../timeZones';

/**
 * Recipe events come back without isValidated, since DAYS asks for it on program and video events
 * alone.
 */
type Day = { id: string; day: string; eventsList: { id: string; __typename: string; isValidated?: boolean }[] };

/**
 * Reads and changes share this selection, so their answers can be compared whole.
 */
const DAYS = `id day eventsList {
  id
  __typename
  ... on PlannerProgramEvent { isValidated }
  ... on PlannerVideoEvent { isValidated }
}`;

async function setUp() {
  const backend = createBackend();
  await signUp(backend, 'ann');
  const send = sendTo(backend, 'ann');
  return {
    send,
    // A query that fails without data gives an empty list here and doesn't throw, so a failure
    // shows in the comparison of days.
    async read(startDay: string, endDay: string) {
      const query = `{ me { plannedEvents(startDay: "${startDay}", endDay: "${endDay}") { plannedDays { ${DAYS} } } } }`;
      const { data } = await send<{ me: { plannedEvents: { plannedDays: Day[] } } }>({ query });
      return data?.me.plannedEvents.plannedDays ?? [];
    },
    // The alias gives all three mutations the same answer shape. The first error is thrown, so
    // that a test can expect its message.
    async change(field: string) {
      const { data, errors } = await send<{ change: { updatedDays: Day[] } }>({
        query: `mutation { change: ${field} { updatedDays { ${DAYS} } } }`,
      });
      if (errors) throw new Error(errors[0].message);
      return data?.change.updatedDays ?? [];
    },
  };
}

/**
 * Leaves out the event ids, which are random, and keeps what can be foreseen, such as
 * ['2026-03-28', 'PlannerRecipeEvent'].
 */
const typesByDay = (days: Day[]) =>
  days.map(({ day, eventsList }) => [day, ...eventsList.map(event => event.__typename)]);

it('answers every day asked for, each with the same id whenever it is read', async () => {
  const { read } = await setUp();
  const days = (...all: string[]) => all.map(day => ({ id: `ann-${day}`, day, eventsList: [] }));

  // Clocks go forward in much of Europe on 29 March 2026, so steps of 24 hours could miss a day in
  // such a time zone.
  expect(await read('2026-03-28', '2026-03-30')).toEqual(days('2026-03-28', '2026-03-29', '2026-03-30'));
  expect(await read('2026-03-29', '2026-03-29')).toEqual(days('2026-03-29'));
});

it('plans, moves and deletes, and answers the days that changed', async () => {
  const { change, read } = await setUp();
  const created = await change(`createPlannerEvents(input: { events: [
    { recipe: { contentId: "RECIPE-shakshuka", day: "2026-03-28" } }
    { program: { contentId: "PROGRAM-back-to-it", day: "2026-03-29" } }
  ] })`);
  expect(typesByDay(created)).toEqual([
    ['2026-03-28', 'PlannerRecipeEvent'],
    ['2026-03-29', 'PlannerProgramEvent'],
  ]);

  const [{ id }] = created[0].eventsList;
  const moved = await change(`updatePlannerEvent(input: { eventId: "${id}", day: "2026-03-29" })`);
  // The day that the event left is answered too, though empty. The moved event is put last in the
  // user's list, hence the recipe after the program.
  expect(typesByDay(moved)).toEqual([['2026-03-28'], ['2026-03-29', 'PlannerProgramEvent', 'PlannerRecipeEvent']]);
  expect(await read('2026-03-28', '2026-03-29')).toEqual(moved);

  const deleted = await change(`deletePlannerEvent(input: { eventId: "${id}" })`);
  expect(typesByDay(deleted)).toEqual([['2026-03-29', 'PlannerProgramEvent']]);

  // Not awaited yet: the promise itself goes to expect, which waits for it to be rejected.
  const wrongKind = change(
    'createPlannerEvents(input: { events: [{ video: { contentId: "RECIPE-shakshuka", day: "2026-03-28" } }] })',
  );
  await expect(wrongKind).rejects.toThrow('Not a VIDEO: RECIPE-shakshuka');
});

// The program needs two mutations in this order, because a session that is told without its mark
// isn't recorded.
it.each([
  [
    'program',
    'PROGRAM-back-to-it',
    `markSessionAsDone(isDone: true, sessionId: "back-to-it-week-1-session-1")
    createUserDoneSessionActivity(sessionId: "back-to-it-week-1-session-1")`,
  ],
  ['video', 'VIDEO-plank', 'createUserSeenVideoActivity(videoId: "plank")'],
])('a planned %s is validated by doing it that day', async (type, contentId, activity) => {
  const { change, read, send } = await setUp();
  // The activity is compared with the plan in the user's time zone, so around midnight this zone
  // has to agree with it.
  const today = dayOf(new Date(), 'Europe/Paris');
  const plan = (day: string) => `{ ${type}: { contentId: "${contentId}", day: "${day}" } }`;
  await change(`createPlannerEvents(input: { events: [${plan('2026-03-28')} ${plan(today)}] })`);
  const areValidated = async () => {
    // Two short reads, as a single range from March 2026 to today would in time pass the limit of
    // 400 days.
    const days = [...(await read('2026-03-28', '2026-03-28')), ...(await read(today, today))];
    return days.flatMap(({ eventsList }) => eventsList.map(event => event.isValidated));
  };

  expect(await areValidated()).toEqual([false, false]);
  await send({ query: `mutation { ${activity} }` });
  // The activity is dated now, so it validates the second event and leaves the one in March as it
  // was.
  expect(await areValidated()).toEqual([false, true]);
});
