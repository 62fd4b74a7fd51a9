import { i18n } from '~/core/translations/i18n';
import { type BodyPartKey, METRICS_MAPPER } from './bodyParts';

type Value = number | null | undefined;

export type Progress = { currentValue: Value; objectiveValue: Value; startingPointValue: Value };

/** To one decimal, "_" for what was not measured. */
export function getDisplayedValue(value: Value, isAbsolute = false) {
  if (value === null || value === undefined) return '_';
  const rounded = Math.round(value * 10) / 10;
  return isAbsolute ? Math.abs(rounded) : rounded;
}

/** As people of the app's language write numbers: "72.5" or "72,5". */
export const localizeNumber = (value: number | string) =>
  i18n.locale === 'fr' ? String(value).replace('.', ',') : String(value);

/** "72.5 kg" */
export const printMeasurement = (value: Value, bodyPart: BodyPartKey) =>
  `${localizeNumber(getDisplayedValue(value))} ${METRICS_MAPPER[bodyPart]}`;

export const getDiffValue = ({ currentValue, startingPointValue }: Omit<Progress, 'objectiveValue'>) =>
  currentValue && startingPointValue ? currentValue - startingPointValue : 0;

/** Binary fractions would refuse a value that lies exactly on the edge. */
const ROUNDING_ERROR = 1e-6;

/**
 * Whether the user has moved from the starting point towards the objective, and not far beyond it: a tenth of the way,
 * and no more than 1.
 */
export function checkHasImproved({ currentValue, objectiveValue, startingPointValue }: Progress) {
  if (!currentValue || !objectiveValue || !startingPointValue) return false;
  const isSameDirection = startingPointValue >= objectiveValue === startingPointValue >= currentValue;
  const tolerance = Math.min(1, 0.1 * (Math.abs(startingPointValue - objectiveValue) || 1)) + ROUNDING_ERROR;
  return (
    isSameDirection &&
    currentValue >= Math.min(startingPointValue, objectiveValue) - tolerance &&
    currentValue <= Math.max(startingPointValue, objectiveValue) + tolerance
  );
}
