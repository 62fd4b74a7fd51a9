import type { ExerciseSet, Program, SeriesItem, Session, Text } from '../../types';

export const intensities = {
  gentle: { en: 'Gentle', fr: 'Douce' },
  moderate: { en: 'Moderate', fr: 'Modérée' },
  intense: { en: 'Intense', fr: 'Intense' },
  veryIntense: { en: 'Very intense', fr: 'Très intense' },
} satisfies Record<string, Text>;

/** The same series several times over. Without a rest, the next one follows at once or the set says when to rest. */
export const series = (count: number, repetitions: number, restTimeSeconds?: number): SeriesItem[] =>
  Array.from({ length: count }, () => ({ repetitions, restTimeSeconds }));

/** The rests of a super set, one after each round. */
export const rests = (rounds: number, restTimeSeconds: number): SeriesItem[] =>
  Array.from({ length: rounds }, () => ({ restTimeSeconds }));

export const set = (en: string, fr: string, ...exercises: ExerciseSet['exercises']): ExerciseSet => ({
  name: { en, fr },
  exercises,
});

/** Weeks whose sessions follow a common plan and progress with the week's number, which starts at 1. */
export const progress = (weekCount: number, sessionsOfWeek: (week: number) => Session[]): Session[][] =>
  Array.from({ length: weekCount }, (_, index) => sessionsOfWeek(index + 1));

type ProgramPlan = Omit<Program, 'duration' | 'frequency' | 'weeks'> & { sessionsByWeek: Session[][] };

/** Numbers the weeks and words the facts that follow from them. */
export function program({ sessionsByWeek, ...plan }: ProgramPlan): Program {
  const weekCount = sessionsByWeek.length;
  const sessionCount = sessionsByWeek[0].filter(({ type = 'REGULAR' }) => type === 'REGULAR').length;

  return {
    ...plan,
    duration: { en: `${weekCount} weeks`, fr: `${weekCount} semaines` },
    frequency: { en: `${sessionCount} sessions a week`, fr: `${sessionCount} séances par semaine` },
    weeks: sessionsByWeek.map((sessions, index) => ({
      displayName: { en: `Week ${index + 1}`, fr: `Semaine ${index + 1}` },
      shortDisplayName: { en: `W${index + 1}`, fr: `S${index + 1}` },
      sessions,
    })),
  };
}
