import { type FragmentOf, graphql, type ResultOf } from '~/core/graphql';

export const LOG_ACTIVE_TIME = graphql(`
  mutation logActiveTime(
    $activeTimeInSeconds: Int!
    $activitySource: ActivitySource!
    $activityKind: ActivityKind!
    $date: DateTime
  ) {
    addActiveTime(
      activeTimeInSeconds: $activeTimeInSeconds
      activitySource: $activitySource
      activityKind: $activityKind
      date: $date
    )
  }
`);

export const BATCH_ACTIVE_TIME = graphql(`
  mutation batchActiveTime($input: BatchAddActiveTimesInput!) { batchAddActiveTimes(input: $input) { success } }
`);

export const LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES = graphql(`
  mutation logMultipleSeenVideoActivities($seenVideoActivities: [SeenVideoActivityInput!]!) {
    createUserSeenVideoActivities(seenVideoActivities: $seenVideoActivities)
  }
`);

/** Clears a kind of activity from a day. */
export const DELETE_ACTIVE_TIME = graphql(`
  mutation deleteActiveTime($input: DeleteActiveTimeInput!) {
    deleteActiveTime(input: $input) { deletedActiveTimeInSeconds }
  }
`);

/** The totals of all time, or of the year in the input. */
export const GET_GLOBAL_ACTIVITY = graphql(`
  query getGlobalActivity($input: AllTimeActivityInput) {
    allTimeActivity(input: $input) { id seenVideosCount activeTimeInSeconds finishedProgramsCount }
  }
`);

const BaseActiveTimeFragment = graphql(`
  fragment BaseActiveTime on ActiveTimeForPeriod {
    periodStartDate
    activeTimeInSecondsForPeriod
    activeTimeInSecondsForPeriodByKind { __typename kind activeTimeInSeconds }
  }
`);

export const GET_PERIOD_ACTIVITY = graphql(
  `
    query getPeriodActivity(
      $sevenDaysActivityStartDate: DateTime!
      $fourWeeksActivityStartDate: DateTime!
      $sixMonthsActivityDates: MonthsActivityInput!
    ) {
      sevenDaysActivity(startDate: $sevenDaysActivityStartDate) {
        doneSessionsCount
        seenVideosCount
        activeTimePerDay { ...BaseActiveTime }
      }
      fourWeeksActivity(startDate: $fourWeeksActivityStartDate) {
        doneSessionsCount
        seenVideosCount
        activeTimePerWeek { ...BaseActiveTime }
      }
      monthsActivity(input: $sixMonthsActivityDates) {
        doneSessionsCount
        seenVideosCount
        activeTimePerMonth { ...BaseActiveTime }
      }
      allTimeActivity { activeTimeInSeconds }
    }
  `,
  [BaseActiveTimeFragment],
);

export const GET_SEVEN_DAYS_PERIOD_ACTIVITY_ONLY = graphql(
  `
    query getOnlySevenDaysPeriodActivity($sevenDaysActivityStartDate: DateTime!) {
      sevenDaysActivity(startDate: $sevenDaysActivityStartDate) {
        doneSessionsCount
        seenVideosCount
        activeTimePerDay { ...BaseActiveTime }
      }
    }
  `,
  [BaseActiveTimeFragment],
);

export const GET_SIX_MONTHS_PERIOD_ACTIVITY_ONLY = graphql(
  `
    query getOnlySixMonthsPeriodActivity($sixMonthsActivityDates: MonthsActivityInput!) {
      monthsActivity(input: $sixMonthsActivityDates) {
        doneSessionsCount
        seenVideosCount
        activeTimePerMonth { ...BaseActiveTime }
      }
    }
  `,
  [BaseActiveTimeFragment],
);

/** The active time of one day, week or month, in all and by kind. */
export type ActiveTimeForPeriod = FragmentOf<typeof BaseActiveTimeFragment>;

/**
 * The current week by day, the last four weeks and the last six months, with the total that belongs to them. Copies on
 * devices may lack parts.
 */
export type ActivityForPeriodData = Partial<ResultOf<typeof GET_PERIOD_ACTIVITY>>;

/** What one tab of the activity card shows. Without figures yet, nothing. */
export type ActivityStats = {
  doneSessionsCount?: number;
  seenVideosCount?: number;
  /** Oldest first. */
  activeTime?: ActiveTimeForPeriod[];
};
