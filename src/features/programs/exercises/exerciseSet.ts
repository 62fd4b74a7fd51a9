import { TagType } from '~/core/schemaEnums';
import type { Session } from '../sessionDocuments';

export type ExerciseSet = NonNullable<Session['exerciseList']>['exerciseSets'][number];
export type SetExercise = ExerciseSet['exercises'][number];
export type ExerciseTag = SetExercise['video']['exerciseTags'][number];

/** The muscles that an exercise works, mainly or besides. */
export const getMuscleTags = ({ video }: Pick<SetExercise, 'video'>) =>
  video.exerciseTags.filter(({ type }) => type === TagType.BodyMuscle || type === TagType.SecondaryBodyMuscle);

/** -1 when none of the exercises tells its muscles. */
export const getBodyAreasFirstIndexExercises = (exercises: readonly Pick<SetExercise, 'video'>[]) =>
  exercises.findIndex(exercise => getMuscleTags(exercise).length > 0);

const alphabet = 'abcdefghijklmnopqrstuvwxyz';

/** Exercises that are done in a row are told apart by letters, and after those by numbers. */
export function getPartName(index: number, exercises: readonly unknown[]) {
  if (exercises.length < 2) return undefined;
  return alphabet[index] ?? String(index + 1);
}
