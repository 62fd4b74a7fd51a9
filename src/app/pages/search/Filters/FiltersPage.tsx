/*
 * Opens the filters for either one type of content or videos and programs side by side, as the
 * route's filtersType says. It also ties the criteria to the life of the screen: they are restored
 * on leaving unless the user submitted, and cleared on unmount.
 */
import { useNavigation } from '@react-navigation/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { useClearSearchOnUnmount, useRestoreSearchOptionsOnLeave } from '~/features/search/searchOptionsState';
import type { ScreenProps } from '~/navigation/routes';
import { SingleTypeFiltersPage } from './SingleTypeFiltersPage';
import { VideosAndProgramsFilters } from './VideosAndProgramsFilters';

/** Where one searches and filters, and sees how much there is to find. Leaving it without a search changes nothing. */
export function FiltersPage({ route: { params } }: ScreenProps<'Filters'>) {
  const { filtersType, ...page } = params;
  const categoryName = page.categoryDisplayName?.localized ?? undefined;
  useLogVisit({
    logVisit: () => analytics.logSearchVisit({ filtersType, categoryName }),
    logLeave: analytics.logSearchLeave,
  });

  const navigation = useNavigation();
  const { preventRestore } = useRestoreSearchOptionsOnLeave();
  // The restore has to be called off before going back, because going back is itself a way of
  // leaving and would undo the criteria just chosen.
  function goBackToResults() {
    preventRestore();
    navigation.goBack();
  }

  useClearSearchOnUnmount();

  return filtersType === 'videosAndPrograms' ? (
    <VideosAndProgramsFilters pageContext={page.pageContext} />
  ) : (
    <SingleTypeFiltersPage {...page} filtersType={filtersType} goBackToResults={goBackToResults} />
  );
}
