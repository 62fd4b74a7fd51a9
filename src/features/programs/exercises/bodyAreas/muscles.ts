import type { ExerciseTag } from '../exerciseSet';

/** As the tags of main muscles are called. */
const muscles = [
  'BODY_MUSCLE_PECTORALS',
  'BODY_MUSCLE_UPPER_BACK',
  'BODY_MUSCLE_LOWER_BACK',
  'BODY_MUSCLE_ERECTOR_SPINAE',
  'BODY_MUSCLE_SHOULDERS',
  'BODY_MUSCLE_BICEPS',
  'BODY_MUSCLE_TRICEPS',
  'BODY_MUSCLE_FOREARMS',
  'BODY_MUSCLE_QUADRICEPS',
  'BODY_MUSCLE_HAMSTRINGS',
  'BODY_MUSCLE_ADDUCTORS',
  'BODY_MUSCLE_GLUTES',
  'BODY_MUSCLE_CALF',
  'BODY_MUSCLE_ABS',
] as const;

export type BodyMuscle = (typeof muscles)[number];

type Colors = Record<'BodyAreaDefault' | 'BodyAreaMain' | 'BodyAreaSecondary', string>;
type Tags = readonly Pick<ExerciseTag, 'name'>[];

/** A muscle that is named twice, as a main and as a secondary one, is drawn as a secondary one. */
export function getFillColorByBodyMuscleMap(colors: Colors, mainTags: Tags, secondaryTags: Tags) {
  function getColor(muscle: BodyMuscle) {
    if (secondaryTags.some(({ name }) => name === `SECONDARY_${muscle}`)) return colors.BodyAreaSecondary;
    if (mainTags.some(({ name }) => name === muscle)) return colors.BodyAreaMain;
    return colors.BodyAreaDefault;
  }
  return new Map(muscles.map(muscle => [muscle, getColor(muscle)]));
}
