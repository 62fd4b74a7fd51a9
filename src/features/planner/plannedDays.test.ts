/*
 * Checks the statuses of days and events against a fixed clock. Each case goes through
 * keepHandledEvents first, as the status functions expect its result, and then compares the day's
 * status, the two yes-or-no checks and the status of an event.
 */
import {
  getEventValidationStatus,
  getPlannedDayValidationStatus,
  hasMissedEvent,
  hasValidatedEvent,
  keepHandledEvents,
} from './plannedDays';

const [yesterday, today] = ['2026-03-10', '2026-03-11'];
const program = (day: string, isValidated: boolean) =>
  ({ __typename: 'PlannerProgramEvent', id: 'p', day, contentId: 'c', isValidated }) as const;
const recipe = (day: string) => ({ __typename: 'PlannerRecipeEvent', id: 'r', day, contentId: 'c' }) as const;

// Months count from 0, so this is 11 March 2026 at 9:00 local time, which matches `today` above.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 11, 9) }));
afterEach(() => jest.useRealTimers());

// The last value is what hasMissedEvent should give. In the first row it is true although the day
// is validated: one event is done, the other is past and isn't.
it.each([
  [
    'one of two was done yesterday',
    yesterday,
    [program(yesterday, true), program(yesterday, false)],
    'VALIDATED',
    true,
  ],
  ['nothing was done yesterday', yesterday, [program(yesterday, false)], 'MISSED', true],
  ['there is something to do today', today, [program(today, false)], 'NOT_YET_VALIDATED', false],
  ['there were only recipes', yesterday, [recipe(yesterday)], 'NOT_VALIDATABLE', false],
] as const)('when %s, the day says so', (_, day, events, status, isMissed) => {
  const plannedDay = keepHandledEvents({ id: day, day, eventsList: [...events] });
  const eventsListByDay = { [day]: plannedDay.eventsList };
  expect(getPlannedDayValidationStatus(day, eventsListByDay)).toBe(`DAY_${status}`);
  expect(hasMissedEvent(plannedDay)).toBe(isMissed);
  expect(hasValidatedEvent(plannedDay)).toBe(status === 'VALIDATED');
  // Only the first event is compared, so a row has to begin with the event whose status matches
  // the day's.
  expect(getEventValidationStatus(plannedDay.eventsList[0])).toBe(`EVENT_${status}`);
});

it('leaves out events of kinds that it does not know', () => {
  // The cast is needed because the type doesn't allow this __typename.
  const newer = { __typename: 'PlannerWalkEvent', id: 'w', day: today } as unknown as ReturnType<typeof recipe>;
  const plannedDay = keepHandledEvents({ id: today, day: today, eventsList: [newer] });
  expect(plannedDay.eventsList).toEqual([]);
  expect(getPlannedDayValidationStatus(today, { [today]: plannedDay.eventsList })).toBe('DAY_IS_EMPTY');
});
