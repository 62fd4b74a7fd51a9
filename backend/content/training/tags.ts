/*
 * Builds the flat list of tags that describe the content, from tables of short keys and names, one
 * table for each tag type. tagsOfType turns a table into finished tags, and the exported list
 * joins the results in the order of the calls. Content refers to a tag by its full key, so
 * renaming a type or a short key breaks the references to it: REQUIRED_TOOL_DUMBBELLS in a program
 * is the entry DUMBBELLS of the REQUIRED_TOOL table.
 */
import type { TagType } from '../../graphql/schemaTypes';
import type { Tag } from '../types';

/** English and French name, then the longer names that make sense on their own. */
type Names = [en: string, fr: string, longEn?: string, longFr?: string];

/**
 * The type in front keeps equal short keys apart: MEDIUM becomes INTENSITY_MEDIUM,
 * PROGRAM_LENGTH_MEDIUM and PROGRAM_SESSIONS_DURATION_MEDIUM. The long name needs both languages.
 * If one is missing, the && chain ends in a falsy value whose spread adds nothing, so the tag has
 * no longDisplayName property at all, and a single long name is dropped without an error.
 */
const tagsOfType = (type: TagType, namesByKey: Record<string, Names>): Tag[] =>
  Object.entries(namesByKey).map(([key, [en, fr, longEn, longFr]]) => ({
    key: `${type}_${key}`,
    type,
    displayName: { en, fr },
    ...(longEn && longFr && { longDisplayName: { en: longEn, fr: longFr } }),
  }));

/**
 * Two tag types are made from this table, so CALF yields both BODY_MUSCLE_CALF and
 * SECONDARY_BODY_MUSCLE_CALF. The 14 entries give 28 tags, and a muscle added or renamed here
 * changes under both types at once.
 */
const muscles: Record<string, Names> = {
  PECTORALS: ['Chest', 'Pectoraux'],
  UPPER_BACK: ['Upper back', 'Haut du dos'],
  LOWER_BACK: ['Lower back', 'Bas du dos'],
  ERECTOR_SPINAE: ['Spinal erectors', 'Érecteurs du rachis'],
  SHOULDERS: ['Shoulders', 'Épaules'],
  BICEPS: ['Biceps', 'Biceps'],
  TRICEPS: ['Triceps', 'Triceps'],
  FOREARMS: ['Forearms', 'Avant-bras'],
  QUADRICEPS: ['Quadriceps', 'Quadriceps'],
  HAMSTRINGS: ['Hamstrings', 'Ischio-jambiers'],
  ADDUCTORS: ['Inner thighs', 'Adducteurs'],
  GLUTES: ['Glutes', 'Fessiers'],
  CALF: ['Calves', 'Mollets'],
  ABS: ['Abs', 'Abdominaux'],
};

/**
 * Each type has one call, so a short key must be unique only within its own table. The numbers
 * used as keys for PROGRAM_SESSIONS_FREQUENCY become strings, as in PROGRAM_SESSIONS_FREQUENCY_3,
 * and Object.entries returns such keys in ascending order wherever they are written. Other keys
 * keep the order of the table.
 */
export const tags: Tag[] = [
  ...tagsOfType('DISCIPLINE', {
    STRENGTH: ['Strength', 'Renforcement', 'Strength training', 'Renforcement musculaire'],
    HIIT: ['HIIT', 'HIIT', 'Interval training (HIIT)', 'Entraînement fractionné (HIIT)'],
    CARDIO: ['Cardio', 'Cardio'],
    BOXING: ['Boxing', 'Boxe'],
    RUNNING: ['Running', 'Course à pied'],
    YOGA: ['Yoga', 'Yoga'],
    PILATES: ['Pilates', 'Pilates'],
    MOBILITY: ['Mobility', 'Mobilité'],
    STRETCHING: ['Stretching', 'Étirements'],
  }),
  ...tagsOfType('BODY_ZONE', {
    FULL_BODY: ['Full body', 'Corps entier'],
    UPPER_BODY: ['Upper body', 'Haut du corps'],
    LOWER_BODY: ['Lower body', 'Bas du corps'],
    CORE: ['Core', 'Sangle abdominale'],
    BACK: ['Back', 'Dos'],
  }),
  ...tagsOfType('BODY_MUSCLE', muscles),
  ...tagsOfType('SECONDARY_BODY_MUSCLE', muscles),
  ...tagsOfType('BASE_TOOL', {
    MAT: ['Mat', 'Tapis', 'With a mat', 'Avec un tapis'],
    CHAIR: ['Chair', 'Chaise', 'With a chair', 'Avec une chaise'],
    CUSHION: ['Cushion', 'Coussin', 'With a cushion', 'Avec un coussin'],
  }),
  ...tagsOfType('REQUIRED_TOOL', {
    DUMBBELLS: ['Dumbbells', 'Haltères', 'With dumbbells', 'Avec des haltères'],
    KETTLEBELL: ['Kettlebell', 'Kettlebell', 'With a kettlebell', 'Avec une kettlebell'],
    RESISTANCE_BAND: ['Resistance band', 'Bande élastique', 'With an elastic band', 'Avec un élastique'],
    SKIPPING_ROPE: ['Skipping rope', 'Corde à sauter', 'With a skipping rope', 'Avec une corde à sauter'],
  }),
  ...tagsOfType('INTENSITY', {
    LOW: ['Gentle', 'Douce', 'Gentle sessions', 'Séances douces'],
    MEDIUM: ['Moderate', 'Modérée', 'Moderate sessions', 'Séances modérées'],
    HIGH: ['Intense', 'Intense', 'Intense sessions', 'Séances intenses'],
    VERY_HIGH: ['Very intense', 'Très intense', 'Very intense sessions', 'Séances très intenses'],
  }),
  ...tagsOfType('MACRO_OBJECTIVE', {
    LOSE_WEIGHT: ['Lose weight', 'Perdre du poids'],
    BUILD_MUSCLE: ['Build muscle', 'Prendre du muscle'],
    TONE_UP: ['Tone up', 'Se tonifier'],
    GET_FITTER: ['Get fitter', 'Gagner en endurance'],
    MOVE_BETTER: ['Move better', 'Mieux bouger'],
    RELAX: ['Relax', 'Se détendre'],
  }),
  ...tagsOfType('OBJECTIVE', {
    START_AGAIN: ['Start again', 'Reprendre le sport', 'Start again after a break', 'Reprendre après une pause'],
    POSTURE: ['Better posture', 'Meilleure posture'],
    FLEXIBILITY: ['Flexibility', 'Souplesse', 'Become more flexible', 'Gagner en souplesse'],
    ENERGY: ['More energy', 'Plus d’énergie'],
    SLEEP: ['Better sleep', 'Mieux dormir'],
  }),
  ...tagsOfType('PROGRAM_LENGTH', {
    SHORT: ['2 weeks', '2 semaines', '2-week programs', 'Programmes de 2 semaines'],
    MEDIUM: ['3 to 4 weeks', '3 à 4 semaines', '3 to 4-week programs', 'Programmes de 3 à 4 semaines'],
    LONG: ['5 weeks or more', '5 semaines ou plus', 'Programs of 5 weeks or more', 'Programmes de 5 semaines ou plus'],
  }),
  ...tagsOfType('PROGRAM_SESSIONS_DURATION', {
    SHORT: ['Under 15 min', 'Moins de 15 min', 'Sessions under 15 min', 'Séances de moins de 15 min'],
    MEDIUM: ['15 to 25 min', '15 à 25 min', 'Sessions of 15 to 25 min', 'Séances de 15 à 25 min'],
    LONG: ['Over 25 min', 'Plus de 25 min', 'Sessions over 25 min', 'Séances de plus de 25 min'],
  }),
  ...tagsOfType('PROGRAM_SESSIONS_FREQUENCY', {
    2: ['2 a week', '2 par semaine', '2 sessions a week', '2 séances par semaine'],
    3: ['3 a week', '3 par semaine', '3 sessions a week', '3 séances par semaine'],
    4: ['4 a week', '4 par semaine', '4 sessions a week', '4 séances par semaine'],
    5: ['5 a week', '5 par semaine', '5 sessions a week', '5 séances par semaine'],
  }),
  ...tagsOfType('OTHER', {
    BEGINNER: ['For beginners', 'Pour débuter'],
    NO_JUMPS: ['No jumps', 'Sans sauts', 'Kind to joints and neighbours', 'Doux pour les articulations et les voisins'],
    SMALL_SPACE: ['Small space', 'Petit espace', 'Fits in two square metres', 'Tient dans deux mètres carrés'],
  }),
];
