/*
 * Loads one meal plan by the id in the route and shows one of three things: the loading state, an
 * error page with a retry, or the plan with its button in a sticky footer. `useMealPlan` supplies
 * the data and the `refetch` shared by the error page and by pulling to refresh. The visit is
 * logged apart from this, so a slow or failed request doesn't hold it back.
 */
import { useState } from 'react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { readPageContext } from '~/features/catalogue/lists/readPageContext';
import { useMealPlan } from '~/features/mealPlans/useMealPlan';
import { getPreviousScreenName } from '~/navigation/navigationState';
import type { ScreenProps } from '~/navigation/routes';
import { MealPlanContent } from './MealPlanContent';
import { MealPlanCTABottomSheet } from './MealPlanCTABottomSheet';

/** A meal plan: what it is about, its days, and the one button that takes the user on. */
export function MealPlanPage({ route: { params }, navigation }: ScreenProps<'MealPlan'>) {
  // `analyticsOrigin` is optional: without it, the visit names the previous screen of the
  // navigation state as its origin.
  const { id, analyticsOrigin } = params;
  const { pageContext } = readPageContext(params.pageContext);
  const { margins } = useTheme();
  const { mealPlan, refetch, loading, hasFailed } = useMealPlan(id);

  // A visit doesn't wait for the name: it tells only one that was known at once.
  const [contentName] = useState(mealPlan?.title.localized);
  useLogVisit({
    logVisit: () =>
      analytics.logMealPlanVisit({
        contentName,
        fromPage: analyticsOrigin ?? getPreviousScreenName(navigation.getState()),
      }),
    logLeave: analytics.logMealPlanLeave,
  });

  // Loading means neither a plan nor a failure yet. A plan already there stays visible during a
  // refetch, and `loading` then merely tells the error page that a retry is running. The header's
  // title stays undefined until the plan is known.
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderLeftButtons />}
      customTitle={mealPlan?.title.localized}
      withoutTitle
      withHeaderBottomShadow
      loading={!mealPlan && !hasFailed}
    >
      {hasFailed && <ErrorPage refetch={refetch} isRefetching={loading} />}
      {mealPlan && (
        <RefreshView
          refetch={refetch}
          hasError={false}
          contentContainerStyle={{ paddingTop: margins.x6 }}
          stickyFooter={<MealPlanCTABottomSheet mealPlan={mealPlan} />}
        >
          <MealPlanContent mealPlan={mealPlan} />
        </RefreshView>
      )}
    </PageWithHeader>
  );
}
