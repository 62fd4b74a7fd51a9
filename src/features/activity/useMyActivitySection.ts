import type { ApolloClient, DefaultContext } from '@apollo/client';
import { CombinedGraphQLErrors, LinkError } from '@apollo/client/errors';
import { useApolloClient, useQuery } from '@apollo/client/react';
import { isSameDay, parseISO } from 'date-fns';
import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { onNextChance } from '~/core/client/onNextChance';
import { recordSilently } from '~/core/errors/recordSilently';
import { deviceEvents } from '~/platform/deviceEvents';
import {
  type ActivityForPeriodData,
  type ActivityStats,
  GET_GLOBAL_ACTIVITY,
  GET_SEVEN_DAYS_PERIOD_ACTIVITY_ONLY,
  GET_SIX_MONTHS_PERIOD_ACTIVITY_ONLY,
} from './documents';
import { fetchMyActivity } from './fetchMyActivity';
import { myActivityCopy } from './myActivityCopy';
import { getSixMonthsInput, getWeekStart } from './periodStarts';
import { useLookedActivity } from './useLookedActivity';

export type MyActivity = { sevenDays: ActivityStats; fourWeeks: ActivityStats; sixMonths: ActivityStats };

/** The figures of the activity card, from the copy on the device, and what the user has browsed to. */
export function useMyActivitySection({ onActivityDataRefetch }: { onActivityDataRefetch?: () => void } = {}) {
  const { runQuery, isQuerying } = useQueries();
  const [copy, setCopy] = useState<ActivityForPeriodData | null>(null);
  const [isReading, setIsReading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);

  const { shown: lookedWeek, ...weeks } = useLookedActivity({
    storedPeriods: copy?.sevenDaysActivity?.activeTimePerDay,
    async fetchAnswer(start) {
      // The copy is of an earlier week, and is due for replacement.
      if (start.getTime() === getWeekStart(new Date()).getTime()) return void (await refetchActivityData());
      const variables = { sevenDaysActivityStartDate: start.toISOString() };
      return runQuery(async client => {
        const query = GET_SEVEN_DAYS_PERIOD_ACTIVITY_ONLY;
        return (await client.query({ query, variables, fetchPolicy: 'no-cache' })).data;
      });
    },
  });

  const { shown: lookedMonths, ...months } = useLookedActivity({
    storedPeriods: copy?.monthsActivity?.activeTimePerMonth,
    fetchAnswer(start) {
      const variables = { sixMonthsActivityDates: getSixMonthsInput(start) };
      return runQuery(async client => {
        const query = GET_SIX_MONTHS_PERIOD_ACTIVITY_ONLY;
        return (await client.query({ query, variables, fetchPolicy: 'no-cache' })).data;
      });
    },
  });

  async function refetchActivityData(context?: DefaultContext) {
    const data = await runQuery(client => fetchMyActivity(client, context));
    setHasFailed(!data);
    if (!data) return;
    setCopy(data);
    weeks.reset();
    if (data.monthsActivity) months.reset();
    onActivityDataRefetch?.();
  }

  const readCopy = useEffectEvent(async () => {
    setCopy(await myActivityCopy.read());
    weeks.reset();
    months.reset();
  });

  useEffect(() => {
    const read = () => readCopy().catch(recordSilently('Getting initial value of persisted state'));
    void read().then(() => setIsReading(false));
    return deviceEvents.addListener('RELOAD_PERSISTED_ACTIVITY_DATA', () => void read());
  }, []);

  const isLoading = isReading || isQuerying;
  const fetchMissing = useEffectEvent(refetchActivityData);
  useRefetchWhenOutdated({ copy, isLoading, refetch: refetchActivityData });
  const fetchedFor = useRef(new Set<string>());
  // A copy of an older version of the app has no months.
  const missing = (!copy && 'all') || (!copy?.monthsActivity && 'months');
  useEffect(() => {
    if (isLoading || !missing || fetchedFor.current.has(missing)) return;
    fetchedFor.current.add(missing);
    void fetchMissing();
  }, [isLoading, missing]);
  const isUnknown = !copy && !isLoading && hasFailed;
  useEffect(() => (isUnknown ? onNextChance(() => void fetchMissing(silently)) : undefined), [isUnknown]);

  const activity = useMemo((): MyActivity => {
    const { activeTimePerDay, ...week } = (lookedWeek ?? copy)?.sevenDaysActivity ?? {};
    const { activeTimePerWeek, ...fourWeeks } = copy?.fourWeeksActivity ?? {};
    const { activeTimePerMonth, ...halfYear } = (lookedMonths ?? copy)?.monthsActivity ?? {};
    return {
      sevenDays: { ...week, activeTime: activeTimePerDay },
      fourWeeks: { ...fourWeeks, activeTime: activeTimePerWeek },
      sixMonths: { ...halfYear, activeTime: activeTimePerMonth },
    };
  }, [copy, lookedWeek, lookedMonths]);

  return {
    activity,
    isLoading,
    /** When there is nothing to show because it failed. */
    retry: isUnknown ? () => refetchActivityData() : undefined,
    /** Ends also when it fails. */
    refetchActivityData: () => refetchActivityData(),
    /** Shows the week that begins then: a Monday, at midnight here. */
    changeSevenDaysActivityStartDate: weeks.look,
    /** Shows the six months that begin then: the first day of a month, at midnight here. */
    changeSixMonthsActivityStartDate: months.look,
  };
}

const silently = { ignoreNetworkError: true, silentErrorHandling: true };

type Outdating = {
  copy: ActivityForPeriodData | null;
  isLoading: boolean;
  refetch: (context: object) => unknown;
};

/**
 * The server may know what the copy doesn't: time from another device, or a change whose answer was lost. Its total
 * tells. A copy without a total waits for new counts, and one of an earlier week has no place for today. Each state is
 * looked into once.
 */
function useRefetchWhenOutdated({ copy, isLoading, refetch }: Outdating) {
  const client = useApolloClient();
  const { data, loading } = useQuery(GET_GLOBAL_ACTIVITY, { context: silently, nextFetchPolicy: 'cache-first' });
  const total = data?.allTimeActivity.activeTimeInSeconds;
  const thisWeek = getWeekStart(new Date()).getTime();
  const state = [total, copy?.allTimeActivity ? 'counted' : 'waiting', thisWeek].join();
  const lastState = useRef<string>(undefined);

  const compare = useEffectEvent(async () => {
    const stored = await myActivityCopy.read();
    // As it is by now: both change when time is recorded.
    const current = client.readQuery({ query: GET_GLOBAL_ACTIVITY });
    const isSame = stored?.allTimeActivity?.activeTimeInSeconds === current?.allTimeActivity.activeTimeInSeconds;
    const firstDay = stored?.sevenDaysActivity?.activeTimePerDay[0]?.periodStartDate;
    const isOfThisWeek = firstDay && isSameDay(parseISO(firstDay), thisWeek);
    if (stored && current && !(isSame && isOfThisWeek)) await refetch(silently);
  });
  useEffect(() => {
    if (isLoading || loading || total === undefined || state === lastState.current) return;
    lastState.current = state;
    compare().catch(recordSilently('Comparing the activity on the device'));
  }, [isLoading, loading, total, state]);
}

/** Queries whose failures the user has been told of when they end, without a result. */
function useQueries() {
  const client = useApolloClient();
  const [runningCount, setRunningCount] = useState(0);

  const runQuery = useCallback(
    async <Result>(query: (client: ApolloClient) => Promise<Result>) => {
      setRunningCount(count => count + 1);
      try {
        return await query(client);
      } catch (error) {
        if (!LinkError.is(error) && !CombinedGraphQLErrors.is(error)) recordSilently('Fetching activity')(error);
        return undefined;
      } finally {
        setRunningCount(count => count - 1);
      }
    },
    [client],
  );

  return { runQuery, isQuerying: runningCount > 0 };
}
