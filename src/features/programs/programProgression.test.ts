import { SessionType } from '~/core/schemaEnums';
import { areAllSessionsAvailable, getProgramProgression } from './programProgression';

const nextSession = { id: 'next', name: { id: 'next', localized: 'Next' }, isDone: false, type: SessionType.Regular };

it.each([
  { isEnrolled: false, expected: 8, remaining: 8, next: nextSession, state: 'unenrolled', percentage: undefined },
  { isEnrolled: true, expected: 3, remaining: 1, next: nextSession, state: 'nextSessionAvailable', percentage: 67 },
  { isEnrolled: true, expected: 8, remaining: 2, next: null, state: 'waitingForNextSession', percentage: 75 },
  { isEnrolled: true, expected: 8, remaining: 0, next: null, state: 'finished', percentage: 100 },
  { isEnrolled: true, expected: 0, remaining: 0, next: null, state: 'finished', percentage: 0 },
])(
  'with $remaining of $expected sessions left a program is $state',
  ({ isEnrolled, expected, remaining, next, ...is }) => {
    const progress = { remainingSessionsCount: remaining, remainingRegularSessionsCount: remaining, nextSession: next };
    const progression = getProgramProgression(expected, isEnrolled, progress);
    expect(progression.programState).toBe(is.state);
    expect(progression.progressionPercentage).toBe(is.percentage);
  },
);

it('is there as a whole once all sessions that count are', () => {
  const weeks = [
    { sessions: [{ type: SessionType.Intro }, { type: SessionType.Regular }] },
    { sessions: [{ type: SessionType.Regular }, { type: SessionType.Bonus }] },
  ];
  expect([2, 3].map(expected => areAllSessionsAvailable(weeks, expected))).toEqual([true, false]);
});
