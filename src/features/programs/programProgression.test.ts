import { SessionType } from '~/core/schemaEnums';
import { getProgramFinalSessionId, getProgramProgression } from './programProgression';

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

it('ends with its last required session, once all of them are there', () => {
  const session = (id: string, type: SessionType) => ({ id, type, isDone: false, name: { localized: id } });
  const weeks = [
    { sessions: [session('intro', SessionType.Intro), session('first', SessionType.Regular)] },
    { sessions: [session('second', SessionType.Regular), session('bonus', SessionType.Bonus)] },
  ];
  expect(getProgramFinalSessionId(weeks, 2)).toEqual({ programFinalSessionId: 'second' });
  expect(getProgramFinalSessionId(weeks, 3)).toEqual({ programFinalSessionId: undefined });
});
