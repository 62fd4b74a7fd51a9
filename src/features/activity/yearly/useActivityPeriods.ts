import { max } from 'date-fns';
import { useMemo } from 'react';
import { dateService } from '~/core/dates/dateService';

/** A calendar year, or all time. */
export type HistoryPeriod = number | 'global';

/** Nobody has activity from before. */
const ACTIVITY_IN_PRODUCTION_SINCE_DATE = '2021-01-01';

type Options = { userCreatedAt?: string; hideGlobalPeriod?: boolean };

/** The user's years, the current one first, then all time. A first year stands alone: it is all time, too. */
export function useActivityPeriods({ userCreatedAt, hideGlobalPeriod = false }: Options) {
  const periods = useMemo((): HistoryPeriod[] => {
    const currentYear = new Date().getFullYear();
    if (!userCreatedAt) return [currentYear];
    const startYear = max([userCreatedAt, ACTIVITY_IN_PRODUCTION_SINCE_DATE].map(dateService.parseDate)).getFullYear();
    if (startYear >= currentYear) return [currentYear];
    const years = Array.from({ length: currentYear - startYear + 1 }, (_, age) => currentYear - age);
    return hideGlobalPeriod ? years : [...years, 'global'];
  }, [userCreatedAt, hideGlobalPeriod]);
  return { periods };
}
