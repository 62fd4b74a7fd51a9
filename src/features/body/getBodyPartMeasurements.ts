import type { BodyPartKey, BodyValues } from './bodyParts';

/** One point of one body part. */
export type BodyPartMeasurementToDisplay = { measurementDate: string; value: number };

/** The body part's points in the order of the records, without those in which it was not measured. */
export function getBodyPartMeasurements<DateField extends string>(
  dateField: DateField,
  bodyPart: BodyPartKey,
  records: readonly (BodyValues & Partial<Record<DateField, string | null>>)[] | undefined,
) {
  return records?.flatMap((record): BodyPartMeasurementToDisplay[] => {
    const { [dateField]: measurementDate, [bodyPart]: value } = record;
    return measurementDate && value ? [{ measurementDate, value }] : [];
  });
}
