/*
 * Turns activity statistics into what a bar diagram needs: bars with coloured segments, a label
 * for the whole span, a spoken description and arrows to earlier or later periods. The hook takes
 * the first and last period from the list, which must run from oldest to newest, and derives the
 * rest on each render. It holds no start date itself: an arrow hands the new one to the caller's
 * callback, and the diagram changes once other statistics come in. Bars, value labels and
 * description all read their seconds through `getSeconds`, so they agree on the selected kind.
 */
import { addMonths, addWeeks, isSameDay, isSameMonth, isSameWeek, parseISO, subMonths, subWeeks } from 'date-fns';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import type { ActivityKind } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { compareActivityKinds, getActivityKindColor, getActivityKindLabel } from '../activityKinds';
import type { ActiveTimeForPeriod } from '../documents';
import { getWeekStart } from '../periodStarts';
import { getActivityDurationLabel, getSpokenDuration } from './activityDurations';
import { type ActivityPeriodType, formatDateForLegend, getPeriodLabel, getSpokenPeriod } from './periodLabels';

export type Segment = {
  kind: ActivityKind;
  /** Of the bar's height, in percent. */
  fillPercentage: number;
  color: string;
};

export type DiagramBar = {
  tickDateLabel: string;
  /**
   * The period's start as it came in the statistics, unformatted, unlike `tickDateLabel`.
   */
  tickStartDate: string;
  /** The lowest first. */
  bars: Segment[];
  tickValueLabel: string;
  isCurrentPeriod: boolean;
};

type DiagramOptions = {
  /** Oldest first. */
  activityStats?: ActiveTimeForPeriod[];
  activityPeriodType: ActivityPeriodType;
  selectedActivityKind: ActivityKind | null;
  changeSevenDaysActivityStartDate: (start: Date) => void;
  changeSixMonthsActivityStartDate: (start: Date) => void;
};

/**
 * One shared array, so that the default is the same object on each render.
 */
const NONE: ActiveTimeForPeriod[] = [];

/** What the diagram shows of its periods, and where its arrows lead. */
export function useActivityStatDiagram({
  activityStats = NONE,
  activityPeriodType,
  selectedActivityKind,
  changeSevenDaysActivityStartDate,
  changeSixMonthsActivityStartDate,
}: DiagramOptions) {
  const today = parseISO(useRerenderOnDayChange());
  const first = activityStats.at(0);
  const last = activityStats.at(-1);
  // Empty without statistics, which in turn empties the description.
  const periodLabel =
    first && last ? getPeriodLabel(parseISO(first.periodStartDate), last.periodStartDate, activityPeriodType) : '';
  // Without a first period there are no neighbours: both arrows are hidden and pressing them does
  // nothing.
  const { earlier, later } = (first && getNeighbours(parseISO(first.periodStartDate), today, activityPeriodType)) ?? {};

  function changeStart(start?: Date) {
    if (!start) return;
    // Four weeks never get this far, because `getNeighbours` gives them no dates.
    if (activityPeriodType === '7DAYS') changeSevenDaysActivityStartDate(start);
    else changeSixMonthsActivityStartDate(start);
  }

  return {
    activityStatisticsForDiagram: getDiagramBars(activityStats, activityPeriodType, selectedActivityKind),
    periodLabel,
    /** The diagram in words. */
    description: describe(periodLabel, activityStats, activityPeriodType, selectedActivityKind),
    displaySubArrow: !!earlier,
    displayAddArrow: !!later,
    subStartDateActivity: () => changeStart(earlier),
    addStartDateActivity: () => changeStart(later),
  };
}

/** Where the periods before and after the shown ones begin, as far as the user may browse: four weeks, or a year. */
export function getNeighbours(start: Date, today: Date, type: ActivityPeriodType): { earlier?: Date; later?: Date } {
  // The limits are tested before the date is moved to the start of its week. Earlier must lie
  // strictly within four weeks of today, while a later week may begin today. On 18 March, a start
  // of 11 March leads on to 18 March.
  if (type === '7DAYS') {
    const [before, after] = [subWeeks(start, 1), addWeeks(start, 1)];
    return {
      earlier: before > subWeeks(today, 4) ? getWeekStart(before) : undefined,
      later: after <= today ? getWeekStart(after) : undefined,
    };
  }
  // Both limits are strict here. On 31 March 2024, a start of 1 October 2023 leads back to 1 April
  // 2023, which is just after the limit of 31 March 2023. Six months on would be 1 April 2024,
  // still to come, so there is no later date.
  if (type === '6MONTHS') {
    const [before, after] = [subMonths(start, 6), addMonths(start, 6)];
    return {
      earlier: before > subMonths(today, 12) ? before : undefined,
      later: after < today ? after : undefined,
    };
  }
  // Four weeks can't be browsed.
  return {};
}

/** Of the selected kind or, without one, of all. Older copies on devices know no kinds. */
const getSeconds = (period: ActiveTimeForPeriod, selectedKind: ActivityKind | null) =>
  selectedKind && period.activeTimeInSecondsForPeriodByKind
    ? (period.activeTimeInSecondsForPeriodByKind.find(({ kind }) => kind === selectedKind)?.activeTimeInSeconds ?? 0)
    : period.activeTimeInSecondsForPeriod;

/** The highest bar is full. */
export function getDiagramBars(
  periods: ActiveTimeForPeriod[],
  type: ActivityPeriodType,
  selectedKind: ActivityKind | null,
): DiagramBar[] {
  // The scale follows the selected kind, so its own highest period fills the bar. Without periods
  // this is -Infinity, but then there is no bar to use it.
  const highest = Math.max(...periods.map(period => getSeconds(period, selectedKind)));
  // When all periods are zero, 0 / 0 would give NaN; the bars stay at 0 % instead.
  const getFillPercentage = (seconds: number) => (highest ? (seconds / highest) * 100 : 0);

  return periods.map(period => {
    const { periodStartDate, activeTimeInSecondsForPeriod, activeTimeInSecondsForPeriodByKind } = period;
    // Without kinds the whole time becomes one QRN segment. The filter below lets it through
    // whatever is selected, just as `getSeconds` then falls back to the total, so bar and label
    // still match.
    const kinds = activeTimeInSecondsForPeriodByKind ?? [
      { kind: 'QRN' as const, activeTimeInSeconds: activeTimeInSecondsForPeriod },
    ];
    // `filter` makes a new array, so `sort` doesn't reorder the statistics that were passed in.
    return {
      tickDateLabel: formatDateForLegend(periodStartDate, type),
      tickStartDate: periodStartDate,
      bars: kinds
        .filter(({ kind }) => !activeTimeInSecondsForPeriodByKind || !selectedKind || kind === selectedKind)
        .sort((one, other) => compareActivityKinds(one.kind, other.kind))
        .map(({ kind, activeTimeInSeconds }) => ({
          kind,
          fillPercentage: getFillPercentage(activeTimeInSeconds),
          color: getActivityKindColor(kind),
        })),
      tickValueLabel: getActivityDurationLabel(getSeconds(period, selectedKind)),
      isCurrentPeriod: isCurrent(parseISO(periodStartDate), type),
    };
  });
}

/**
 * Compares in local time, with weeks that begin on Monday.
 */
function isCurrent(start: Date, type: ActivityPeriodType) {
  const now = new Date();
  if (type === '7DAYS') return isSameDay(start, now);
  return type === '4WEEKS' ? isSameWeek(start, now, { weekStartsOn: 1 }) : isSameMonth(start, now);
}

function describe(
  periodLabel: string,
  periods: ActiveTimeForPeriod[],
  type: ActivityPeriodType,
  selectedKind: ActivityKind | null,
) {
  // No label means no periods: nothing is said, rather than "no activity".
  if (!periodLabel) return '';
  const subject = [periodLabel, selectedKind && getActivityKindLabel(selectedKind)].filter(Boolean).join(', ');
  // Periods without time are left out. If none remains, the text says so once instead of listing
  // zeros.
  const times = periods
    .map(period => ({ period, seconds: getSeconds(period, selectedKind) }))
    .filter(({ seconds }) => seconds > 0)
    .map(({ period, seconds }) => `${getSpokenPeriod(period.periodStartDate, type)} ${getSpokenDuration(seconds)}`);
  return i18n._('{subject}: {times}', { subject, times: times.join(', ') || i18n._('no activity') });
}
