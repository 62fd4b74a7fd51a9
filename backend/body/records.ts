export const bodyParts = ['weight', 'waist', 'chest', 'thigh', 'arm', 'highHips', 'butt'] as const;

/** Weight in kilograms, the others in centimetres. What was not measured is missing. */
export type BodyValues = Partial<Record<(typeof bodyParts)[number], number>>;

export type BodyRecords = {
  /** By day, yyyy-MM-dd. */
  measurements: Record<string, BodyValues>;
  objective: BodyValues;
  startingPoint: BodyValues;
};

export const noBodyRecords = (): BodyRecords => ({ measurements: {}, objective: {}, startingPoint: {} });
