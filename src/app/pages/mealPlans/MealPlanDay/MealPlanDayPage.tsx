/*
 * Loads one day of a meal plan by the id in the route and shows its content, or an error page once
 * loading has failed. A day that is already there stays on screen while a refetch runs, whereas
 * the pending enrollment waits until a day is present and loading has ended. The page's loader
 * covers just the time with neither a day nor a failure.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { readPageContext } from '~/features/catalogue/lists/readPageContext';
import { usePendingEnrollmentToMealPlanOnApp } from '~/features/mealPlans/enrollment/usePendingEnrollmentToMealPlanOnApp';
import { useMealPlanDay } from '~/features/mealPlans/useMealPlanDay';
import type { ScreenProps } from '~/navigation/routes';
import { MealPlanDayContent } from './MealPlanDayContent';

/** What there is to eat on one day of a meal plan. */
export function MealPlanDayPage({ route: { params } }: ScreenProps<'MealPlanDay'>) {
  const { id, dayNumberLabel, mealPlanName } = params;
  // Both the boolean true and the text 'true' count as the last day, and a missing value doesn't.
  // A plain truth test would take the text 'false' for true.
  const isLastDay = String(params.isLastDay) === 'true';
  const { mealPlanDay, refetch, loading, hasFailed } = useMealPlanDay(id);

  useLogVisit({
    logVisit: () => analytics.logMealPlanDayVisit({ id, dayNumberLabel }),
    logLeave: analytics.logMealPlanDayLeave,
  });

  const { pendingEnrollToMealPlan } = usePendingEnrollmentToMealPlanOnApp();
  const hasBeenOpened = useRef(false);
  // An effect event sees the mealPlanDay of the latest render, so the effect below needn't depend
  // on it and run again for each new object.
  const enrollOnOpening = useEffectEvent(() => {
    if (hasBeenOpened.current || !mealPlanDay) return;
    // Set before the call, so that a refetch that turns isUpToDate off and on again doesn't enroll
    // a second time.
    hasBeenOpened.current = true;
    void pendingEnrollToMealPlan(mealPlanDay.mealPlan);
  });
  // The status that the phone remembers may be older than the user's joining elsewhere.
  const isUpToDate = !!mealPlanDay && !loading;
  useEffect(() => {
    if (isUpToDate) enrollOnOpening();
  }, [isUpToDate]);

  return (
    <PageWithHeader
      navigationTabRef={readPageContext(params.pageContext).pageContext}
      headerLeftNode={<HeaderLeftButtons />}
      customTitle={mealPlanName}
      withHeaderBottomShadow
      loading={!mealPlanDay && !hasFailed}
    >
      {hasFailed && <ErrorPage refetch={refetch} isRefetching={loading} />}
      {mealPlanDay && (
        <RefreshView key={id} refetch={refetch} hasError={false} withoutScrollView>
          <MealPlanDayContent mealPlanDay={mealPlanDay} dayNumberLabel={dayNumberLabel} isLastDay={isLastDay} />
        </RefreshView>
      )}
    </PageWithHeader>
  );
}
