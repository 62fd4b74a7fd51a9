import { graphql, type ResultOf } from '~/core/graphql';

const BodyMeasurementFragment = graphql(`
  fragment AppBodyMeasurement on BodyMeasurement { id weight waist chest thigh arm highHips butt }
`);

const PeriodBodyMeasurementFragment = graphql(`
  fragment AppPeriodBodyMeasurement on PeriodBodyMeasurement {
    periodStartCalendarDate weight waist chest thigh arm highHips butt
  }
`);

export type BodyMeasurement = ResultOf<typeof BodyMeasurementFragment> & { measurementCalendarDate?: string | null };
export type PeriodBodyMeasurement = ResultOf<typeof PeriodBodyMeasurementFragment>;

/**
 * How many of the latest measurements are read, by the query and after each change: the cache knows the list by it. A year,
 * or who weighs daily would lose what is measured once a month.
 */
export const GRAPH_DATA_LIMIT = 366;

export const GET_BODY_EVOLUTION = graphql(
  `
    query myBodyEvolution($limit: Int!, $offset: Int!) {
      me {
        id
        bodyMeasurements(offset: $offset, limit: $limit) { ...AppBodyMeasurement measurementCalendarDate }
        bodyObjective { ...AppBodyMeasurement }
        bodyStartingPoint { ...AppBodyMeasurement }
      }
    }
  `,
  [BodyMeasurementFragment],
);

export const GET_WEEKLY_BODY_MEASUREMENT = graphql(
  `query myWeeklyBodyMeasurement { me { id weeklyBodyMeasurements { ...AppPeriodBodyMeasurement } } }`,
  [PeriodBodyMeasurementFragment],
);

export const GET_MONTHLY_BODY_MEASUREMENT = graphql(
  `query myMonthlyBodyMeasurement { me { id monthlyBodyMeasurements { ...AppPeriodBodyMeasurement } } }`,
  [PeriodBodyMeasurementFragment],
);

export const GET_SEVEN_DAYS_BODY_MEASUREMENT = graphql(
  `
    query sevenDaysBodyMeasurement($endDate: DateTime!) {
      me { id sevenDaysBodyMeasurements(endDate: $endDate) { ...AppBodyMeasurement measurementCalendarDate } }
    }
  `,
  [BodyMeasurementFragment],
);

/** Answers with the user's lists, which brings all that shows them up to date. */
export const SAVE_MY_BODY_MEASUREMENT = graphql(
  `
    mutation saveMyBodyMeasurement(
      $bodyMeasurement: BodyMeasurementInput!
      $measurementCalendarDate: String!
      $bodyMeasurementsLimit: Int!
      $bodyMeasurementsOffset: Int!
      $endDate: DateTime!
      $shouldGetSevenDaysData: Boolean!
    ) {
      saveMyBodyMeasurement(bodyMeasurement: $bodyMeasurement, measurementCalendarDate: $measurementCalendarDate) {
        id
        bodyMeasurements(offset: $bodyMeasurementsOffset, limit: $bodyMeasurementsLimit) {
          ...AppBodyMeasurement
          measurementCalendarDate
        }
        weeklyBodyMeasurements { ...AppPeriodBodyMeasurement }
        monthlyBodyMeasurements { ...AppPeriodBodyMeasurement }
        sevenDaysBodyMeasurements(endDate: $endDate) @include(if: $shouldGetSevenDaysData) {
          ...AppBodyMeasurement
          measurementCalendarDate
        }
        bodyStartingPoint { ...AppBodyMeasurement }
      }
    }
  `,
  [BodyMeasurementFragment, PeriodBodyMeasurementFragment],
);

export const SAVE_MY_BODY_OBJECTIVE = graphql(
  `
    mutation saveMyBodyObjective(
      $highHips: Float
      $arm: Float
      $thigh: Float
      $chest: Float
      $waist: Float
      $weight: Float
      $butt: Float
    ) {
      setMyBodyObjective(
        bodyMeasurement: {
          highHips: $highHips
          arm: $arm
          thigh: $thigh
          chest: $chest
          waist: $waist
          weight: $weight
          butt: $butt
        }
      ) {
        id
        bodyObjective { ...AppBodyMeasurement }
      }
    }
  `,
  [BodyMeasurementFragment],
);

export const SAVE_MY_BODY_STARTING_POINT = graphql(
  `
    mutation saveMyBodyStartingPoint(
      $highHips: Float
      $arm: Float
      $thigh: Float
      $chest: Float
      $waist: Float
      $weight: Float
      $butt: Float
    ) {
      setMyBodyStartingPoint(
        bodyMeasurement: {
          highHips: $highHips
          arm: $arm
          thigh: $thigh
          chest: $chest
          waist: $waist
          weight: $weight
          butt: $butt
        }
      ) {
        id
        bodyStartingPoint { ...AppBodyMeasurement }
      }
    }
  `,
  [BodyMeasurementFragment],
);
