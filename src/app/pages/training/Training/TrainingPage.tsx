/*
 * Builds the Training tab from the server's categories and puts the user's own sections,
 * recommendations and subsequent programs, between them. Several hooks fetch independently; the
 * categories alone decide whether the page counts as loading or failed. The route param focusOn
 * drives the scrolling: a link or the scroll hook sets it, HomePage receives it as the focused
 * row, and onFocused clears it again.
 */
import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { useSetting } from '~/core/hooks/useSetting';
import { useRemoteConfigContext } from '~/core/remoteConfig/RemoteConfigContext';
import { Page, SettingName } from '~/core/schemaEnums';
import { Category } from '~/features/catalogue/home/Category';
import { HomePage } from '~/features/catalogue/home/HomePage';
import { useAppPageCategories } from '~/features/catalogue/useAppPageCategories';
import { RecommendedSubsequentProgramsSection } from '~/features/programs/subsequent/RecommendedSubsequentProgramsSection';
import { useMyRecommendedSubsequentPrograms } from '~/features/programs/subsequent/useMyRecommendedSubsequentPrograms';
import { MyRecommendationsSection } from '~/features/recommendations/MyRecommendationsSection';
import { useMyRecommendations } from '~/features/recommendations/useMyRecommendations';
import { GoToFiltersButton } from '~/features/search/bar/GoToFiltersButton';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { TabScreenProps } from '~/navigation/routes';
import { useScrollToRecommendationsOnce } from './useScrollToRecommendationsOnce';

export function TrainingPage(props: TabScreenProps<'Training'>) {
  const { route, navigation } = props;
  const { i18n } = useLingui();
  const { background, text } = useTheme().colors;
  const categories = useAppPageCategories(Page.Training);
  const { pageCategories } = categories;
  // The rest of the query is kept as a whole, since its refetch would clash in name with those of
  // the other queries.
  const { recommendedSubsequentPrograms: nextPrograms, ...nextProgramsQuery } = useMyRecommendedSubsequentPrograms();
  const {
    myRecommendations,
    placeholderImageUrl,
    refetch: refetchRecommendations,
  } = useMyRecommendations({
    withPlaceholder: true,
  });
  // Passed as a boolean, so that a new list of the same kind does not run the hook's effect again.
  useScrollToRecommendationsOnce(props, !!myRecommendations?.length);
  const sectionsIndex = usePersonalizedSectionsIndex();
  useLogVisit({ logVisit: analytics.logTrainingVisit, logLeave: analytics.logTrainingLeave });

  // Undefined as long as there are no categories; the user's sections then do not appear either,
  // as they are inserted into these rows.
  const rows = pageCategories?.map(category => (
    <Category key={category.id} category={category} pageContext={NavigationTabRef.Training} />
  ));
  // map has just made this array, so splice changes nothing that others hold. With rows A, B, C
  // and index 2 the result is A, B, recommendations, subsequent programs, C. An index beyond the
  // end appends the sections. The recommendations section is inserted even without
  // recommendations, the programs only when there are some.
  rows?.splice(
    sectionsIndex,
    0,
    <MyRecommendationsSection
      key="recommendations"
      myRecommendations={myRecommendations}
      hasJustAnsweredRecoForm={route.params?.hasJustAnsweredRecoForm === true}
      placeholderImageUrl={placeholderImageUrl}
    />,
    ...(nextPrograms?.length
      ? [<RecommendedSubsequentProgramsSection key="subsequentPrograms" programs={nextPrograms} />]
      : []),
  );

  // Pulling to refresh waits for all three queries, and fails if one of them does. Clearing
  // focusOn after the scroll lets a later request for the same row count as a change again. The
  // scroll hook then runs once more, but finds its key in storage and stops.
  return (
    <HomePage
      pageContext={NavigationTabRef.Training}
      backgroundColor={background.training}
      labelColor={text.overTraining}
      searchBar={
        <GoToFiltersButton
          filters={{
            filtersType: 'videosAndPrograms',
            pageContext: NavigationTabRef.Training,
            redirectionOnSubmit: 'PageRootResults',
          }}
          placeholderText={i18n._('Find your training / program')}
          isPlaceholder
        />
      }
      pinnedCategory={categories.pinnedCategory}
      isLoading={!pageCategories && categories.areCategoriesLoading}
      // What was seen before is there without a connection, too.
      hasError={!pageCategories && categories.errorCategories !== undefined}
      refetch={() =>
        Promise.all([categories.refetchCategories(), nextProgramsQuery.refetch(), refetchRecommendations()])
      }
      focusedRow={route.params?.focusOn}
      onFocused={() => navigation.setParams({ focusOn: undefined })}
    >
      {rows}
    </HomePage>
  );
}

/** Before which row the user's own sections stand. The team may choose it on the server. */
function usePersonalizedSectionsIndex() {
  const isChosen = useRemoteConfigContext().config.FEATURE_FLAG_TRAINING_ADMIN_ORDER;
  // Without the flag the setting is not even asked for. With it, a failed request must not disturb
  // the page, as there is a default place.
  const { setting } = useSetting(SettingName.TrainingPersonalizedSectionsIndex, {
    skip: !isChosen,
    context: { ignoreNetworkError: true },
  });
  // A flag that is off, a setting not yet loaded and a missing integer all end in 0, which is
  // above the first row. The sections may therefore move down once the setting arrives.
  return (isChosen && setting?.integerValue) || 0;
}
