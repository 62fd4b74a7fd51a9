import { addDays, addMonths, addWeeks } from 'date-fns';
import type { ActivityKind } from '~/core/schemaEnums';
import type { ActiveTimeForPeriod, ActivityForPeriodData } from './documents';

/** Time that was added or, below zero, deleted. */
export type ActiveTimeChange = { addedTime: number; date: Date; activityKind: ActivityKind };

/** The statistics with the change in its day, week and month, as far as they hold them, and in the total. */
export function addToPeriods(data: ActivityForPeriodData, change: ActiveTimeChange): ActivityForPeriodData {
  const { monthsActivity: months, fourWeeksActivity: weeks, sevenDaysActivity: days, allTimeActivity: total } = data;
  return {
    ...data,
    ...(months && {
      monthsActivity: { ...months, activeTimePerMonth: addToList(months.activeTimePerMonth, change, addMonths) },
    }),
    ...(weeks && {
      fourWeeksActivity: { ...weeks, activeTimePerWeek: addToList(weeks.activeTimePerWeek, change, addWeeks) },
    }),
    ...(days && {
      sevenDaysActivity: { ...days, activeTimePerDay: addToList(days.activeTimePerDay, change, addDays) },
    }),
    ...(total && {
      allTimeActivity: { ...total, activeTimeInSeconds: total.activeTimeInSeconds + change.addedTime },
    }),
  };
}

function addToList(
  periods: ActiveTimeForPeriod[],
  change: ActiveTimeChange,
  add: (date: string, amount: number) => Date,
) {
  const index = periods.findIndex(
    ({ periodStartDate: start }) => new Date(start) <= change.date && change.date < add(start, 1),
  );
  return periods.map((period, place) => (place === index ? addToPeriod(period, change) : period));
}

function addToPeriod(period: ActiveTimeForPeriod, { addedTime, activityKind }: ActiveTimeChange): ActiveTimeForPeriod {
  const kinds = period.activeTimeInSecondsForPeriodByKind;
  const isKnown = kinds.some(({ kind }) => kind === activityKind);
  const changedKinds = isKnown
    ? kinds.map(entry =>
        entry.kind === activityKind ? { ...entry, activeTimeInSeconds: entry.activeTimeInSeconds + addedTime } : entry,
      )
    : [...kinds, { __typename: 'ActiveTimeForKind' as const, kind: activityKind, activeTimeInSeconds: addedTime }];

  if (changedKinds.some(({ activeTimeInSeconds }) => activeTimeInSeconds < 0)) {
    throw new Error('Negative active time for period kind');
  }
  return {
    ...period,
    activeTimeInSecondsForPeriod: period.activeTimeInSecondsForPeriod + addedTime,
    activeTimeInSecondsForPeriodByKind: changedKinds.filter(({ activeTimeInSeconds }) => activeTimeInSeconds !== 0),
  };
}
