/*
 * Narrows one type of content by query and filters, and leads to what is left through a button
 * that carries the number of results. Query and filters are held in the shared search state under
 * the content type, so the count, the analytics and the next page go by the same criteria; only
 * the focus of the field is local. While the field has focus, suggestions replace the filters and
 * the button goes. A press logs the search, adds the query to the history and then leaves, in that
 * order.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { Loading } from '~/app/atoms/Loading/Loading';
import { PageList } from '~/app/atoms/PageList/PageList';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { useKeyboardHeight } from '~/core/hooks/useKeyboardHeight';
import { SearchContentType } from '~/core/schemaEnums';
import { FilterSearchBar } from '~/features/search/bar/FilterSearchBar';
import type { FilterableSearchContentType } from '~/features/search/filters/filterableSearchContentType';
import { useFilterSectionsData } from '~/features/search/filters/useFilterSectionsData';
import { useSelectedFilters } from '~/features/search/filters/useSelectedFilters';
import { useSearchHistory } from '~/features/search/history/useSearchHistory';
import { useSearchId, useSearchQueryContext } from '~/features/search/searchOptionsState';
import { FocusedSearchSections } from '~/features/search/suggestions/FocusedSearchSections';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { FilterSectionZone } from './FilterSectionZone';
import { getNumberOfResultsLabel } from './getNumberOfResultsLabel';
import { useDebouncedNumberOfResults } from './useDebouncedNumberOfResults';

type FilterSectionsAndSearchProps = {
  filterableSearchContentType: FilterableSearchContentType;
  categoryId?: string;
  categoryName?: string;
  /** Where the results are a page of their own, there is none. */
  goBackToResults?: () => void;
};

/** The search field, the filters and, at the foot, the way to what they leave. */
export function FilterSectionsAndSearch({
  filterableSearchContentType: searched,
  categoryId,
  categoryName,
  goBackToResults,
}: FilterSectionsAndSearchProps) {
  const { kind, contentType } = searched;
  const { i18n } = useLingui();
  const { margins } = useTheme();
  const [isSearchFocused, setIsSearchFocused] = useState(false);
  const searchId = useSearchId();
  const [query, setQuery] = useSearchQueryContext(contentType);
  const { addToHistory } = useSearchHistory(contentType);
  // The category decides which sections are offered, and the sections in turn feed the summary of
  // selected filters that is logged on submit.
  const { filterSections, loading, refetch } = useFilterSectionsData(searched, { categoryId });
  const filters = useSelectedFilters(filterSections, contentType);
  // With the keyboard open no count is asked for, so typing sends no request at each pause. The
  // button looks busy until the keyboard closes, provided there are criteria.
  const isKeyboardShown = useKeyboardHeight() > 0;
  const results = useDebouncedNumberOfResults({ searched, categoryId, shouldSkipQuery: isKeyboardShown });
  const { count } = results;

  // Takes over a suggestion as the query. Clearing the focus flag brings the filters and the
  // button back, and dismissing the keyboard lets the count be asked for.
  function choose(text: string) {
    setQuery(text);
    setIsSearchFocused(false);
    Keyboard.dismiss();
  }

  function showResults() {
    // Without criteria the count is undefined, so a press on the "See all" label logs nothing. A
    // count of 0 disables the button and does not get here.
    if (count) {
      // Favourites are logged under their kind in place of a category name; a search outside any
      // category is logged with null.
      const shownCategory = kind === 'FAVORITES' ? kind : categoryName;
      const search = { type: contentType, categoryName: shownCategory ?? null, query, filters };
      void analytics.logShowSearchResults({ ...search, resultsCount: count });
    }
    // A query of blanks only, such as three spaces, trims to an empty string and leaves no entry
    // in the history.
    if (query.trim()) addToHistory(query);
    // Going back wins over opening a page: the results are then the screen underneath, and
    // navigating would put a second list on top of it.
    if (goBackToResults) return goBackToResults();
    if (kind === 'GLOBAL') {
      const isRecipe = contentType === SearchContentType.Recipe;
      // Programs share the Training tab with videos; recipes alone belong to Nutrition.
      const pageContext = isRecipe ? NavigationTabRef.Nutrition : NavigationTabRef.Training;
      navigate('SearchAndFiltersResults', { type: contentType, categoryName, categoryId, pageContext, searchId });
    }
  }

  // Fills the page only before the first sections arrive. On a later fetch the sections are still
  // there, and so the user's place among them is kept.
  if (loading && !filterSections) return <Loading />;
  return (
    <RefreshView
      refetch={refetch}
      // What is chosen from stays while it is fetched again in vain.
      hasError={!filterSections}
      withoutScrollView
      stickyFooter={
        !isSearchFocused && (
          <BottomSheet smallPadding>
            <AppButton
              testID="filters.go_to_results_button"
              title={
                results.error
                  ? i18n._('Retry')
                  : getNumberOfResultsLabel(count, contentType, results.hasAnyFiltersOrQuery)
              }
              loading={results.loading}
              disabled={count === 0}
              allowFontScaling={false}
              onPress={results.error ? results.retry : showResults}
            />
          </BottomSheet>
        )
      }
    >
      <BarHolder>
        <FilterSearchBar
          searchQuery={query}
          setSearchQuery={setQuery}
          isFocused={isSearchFocused}
          onFocusChange={setIsSearchFocused}
        />
      </BarHolder>
      {isSearchFocused ? (
        <FocusedSearchSections contentType={contentType} onPressSearch={choose} />
      ) : (
        <PageList
          data={filterSections}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <FilterSectionZone filterSection={item} type={contentType} />}
          initialNumToRender={4}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ gap: margins.x8, paddingHorizontal: margins.x4, paddingVertical: margins.x4 }}
        />
      )}
    </RefreshView>
  );
}

const BarHolder = styled.View`
  padding: ${({ theme }) => theme.margins.x4}px;
`;
