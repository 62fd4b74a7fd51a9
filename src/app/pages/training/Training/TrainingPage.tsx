import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { Page } from '~/core/schemaEnums';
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

export function TrainingPage({ route, navigation }: TabScreenProps<'Training'>) {
  const { i18n } = useLingui();
  const { background, text } = useTheme().colors;
  const categories = useAppPageCategories(Page.Training);
  const { pageCategories } = categories;
  const { recommendedSubsequentPrograms: nextPrograms, ...nextProgramsQuery } = useMyRecommendedSubsequentPrograms();
  const {
    myRecommendations,
    placeholderImageUrl,
    refetch: refetchRecommendations,
  } = useMyRecommendations({
    withPlaceholder: true,
  });
  useLogVisit({ logVisit: analytics.logTrainingVisit, logLeave: analytics.logTrainingLeave });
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
            shouldClearOnFiltersPageUnmount: true,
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
      {pageCategories && (
        <MyRecommendationsSection
          key="recommendations"
          myRecommendations={myRecommendations}
          hasJustAnsweredRecoForm={route.params?.hasJustAnsweredRecoForm === true}
          placeholderImageUrl={placeholderImageUrl}
        />
      )}
      {pageCategories && !!nextPrograms?.length && (
        <RecommendedSubsequentProgramsSection key="subsequentPrograms" programs={nextPrograms} />
      )}
      {pageCategories?.map(category => (
        <Category key={category.id} category={category} pageContext={NavigationTabRef.Training} />
      ))}
    </HomePage>
  );
}
