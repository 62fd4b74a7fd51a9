/*
 * Puts the planner, the programs in progress, the favorite videos and the offline videos on one
 * scrollable page. useMySpace supplies the lists and sums up whether they are loading, failed or
 * filled, while useFocusOnSection turns the route's wish into a scroll position. Meal plans in
 * progress are handed to the planner section; without any, a separate meal plan section takes
 * their place further down. On the side, the page records that it has been filled and logs the
 * first time it is seen.
 */
import { useEffect } from 'react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { MarketingFeedIconButton } from '~/analytics/newsFeed/MarketingFeedIconButton';
import { useLogVisit } from '~/analytics/useLogVisit';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { CheatCodesButton } from '~/features/developerTools/CheatCodesButton';
import { MyFavoriteVideosSection } from '~/features/favorites/lists/MyFavoriteVideosSection';
import { MealPlanInProgressSection } from '~/features/mealPlans/inProgress/MealPlanInProgressSection';
import { PlannerSection } from '~/features/planner/week/PlannerSection';
import { ProgramsInProgressSection } from '~/features/programs/inProgress/ProgramsInProgressSection';
import { OfflineModeButton } from '~/features/video/downloads/OfflineModeButton';
import { OfflineVideoSection } from '~/features/video/downloads/OfflineVideoSection';
import { useMarkMySpaceFilled } from '~/navigation/firstScreen/useMarkMySpaceFilled';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { TabScreenProps } from '~/navigation/routes';
import { env } from '~/platform/env';
import { storage } from '~/platform/storage';
import { useFocusOnSection } from './useFocusOnSection';
import { useMySpace } from './useMySpace';

/** The user's own corner: this week's plan, and all that was begun or kept. */
export function MySpacePage({ route }: TabScreenProps<'MySpace'>) {
  /** The planner comes first. */
  const paddingTop = useTheme().margins.x6;
  // The planner has no part in isLoading or hasError, so it is handled on its own below: an error
  // hides its section and leaves the others, and its loading state shows just until it has data.
  const { planner, programs, mealPlans, favorites, isLoading, hasError, isFilled, refetch } = useMySpace();
  // The planner is the first child of the scroll view, so its top lies exactly at the container's
  // top padding. Anything placed above it would make this offset too small.
  const { isPlannerFocused, scrollContainerInitialScroll, onInitialScroll } = useFocusOnSection({
    route,
    plannerTop: paddingTop,
  });
  const markMySpaceFilled = useMarkMySpaceFilled();
  // Runs again when isFilled changes, so a page that opens empty is still marked once a list or a
  // planned day arrives. Nothing here takes the mark back when the page becomes empty.
  useEffect(() => {
    if (isFilled) markMySpaceFilled();
  }, [isFilled, markMySpaceFilled]);
  useLogVisit({ logVisit: analytics.logMySpaceVisit, logLeave: analytics.logMySpaceLeave });
  useLogFirstSeen();

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      headerLeftNode={env.FEATURE_FLAG_CHEAT_CODES && <CheatCodesButton />}
      headerRightNode={<MarketingFeedIconButton />}
      withHeaderBottomShadow
      loading={isLoading}
    >
      <RefreshView
        refetch={refetch}
        hasError={hasError}
        AdditionalErrorButton={OfflineModeButton}
        initialScroll={scrollContainerInitialScroll}
        onInitialScroll={onInitialScroll}
        contentContainerStyle={{ paddingTop }}
      >
        {!planner.error && (
          <PlannerSection
            focused={isPlannerFocused}
            eventsListByDay={planner.eventsListByDay}
            mealPlansInProgress={mealPlans.myMealPlansInProgress}
            loading={planner.loading && !planner.hasData}
          />
        )}
        <ProgramsInProgressSection
          programsInProgress={programs.myProgramsInProgress}
          placeholderImageUrl={programs.placeholderImageUrl}
          loadMore={programs.loadMore}
          isLoadingMore={programs.isLoadingMore}
          retryLoadMore={programs.retryLoadMore}
        />
        <MyFavoriteVideosSection
          myFavoriteVideos={favorites.myFavoriteContents}
          placeholderImageUrl={favorites.placeholderImageUrl}
          loadMore={favorites.loadMore}
          isLoadingMore={favorites.isLoadingMore}
          retryLoadMore={favorites.retryLoadMore}
        />
        {!mealPlans.myMealPlansInProgress?.length && <MealPlanInProgressSection />}
        <OfflineVideoSection />
      </RefreshView>
    </PageWithHeader>
  );
}

/** Said once, after the sign-up. */
function useLogFirstSeen() {
  // The empty dependency list ties this to the mounting of the page; the stored key decides
  // whether there is anything to log.
  useEffect(() => {
    async function log() {
      // The presence of the key is what counts, not its value: whatever is stored under it lets
      // the log go ahead, and null ends it here.
      if ((await storage.getItem(AsyncStorageKey.shouldLogFirstSeenMySpace)) === null) return;
      // Removed before logging, so a failed log is lost and not repeated at the next opening. If
      // the removal itself fails, nothing is logged and the key stays for another try.
      await storage.removeItem(AsyncStorageKey.shouldLogFirstSeenMySpace);
      await analytics.logFirstSeenMySpace();
    }
    // Failures of the storage or of the log end here, as the page doesn't depend on either and
    // nothing else awaits this promise.
    log().catch(() => {});
  }, []);
}
