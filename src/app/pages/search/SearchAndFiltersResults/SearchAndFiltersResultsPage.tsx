/*
 * Lists the contents of one type that match the shared criteria, page by page, with the filters in
 * a sticky header above them. The header changes the criteria in place; the list hook reads them
 * by type, and the list jumps back to its top when they change. Failure, loading and an empty
 * result are told apart inside the list, so the header stays usable in all three. The criteria are
 * cleared when the page unmounts.
 */
import { useRef } from 'react';
import type { FlatList } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { SearchContentType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import { ItemSeparatorComponent } from '~/features/catalogue/lists/renderItem';
import { FiltersResultsHeader } from '~/features/search/filters/FiltersResultsHeader';
import { NoSearchAndFiltersResults } from '~/features/search/filters/NoSearchAndFiltersResults';
import { useAnalyticsSelectedFilters } from '~/features/search/filters/useSelectedFilters';
import { ContentFlatList } from '~/features/search/results/ContentFlatList';
import { useOnNewCriteria } from '~/features/search/results/useOnNewCriteria';
import { useSearchAndFiltersResultsAllCategories } from '~/features/search/results/useSearchAndFiltersResultsAllCategories';
import { useClearSearchOnUnmount, useSearchQueryContext } from '~/features/search/searchOptionsState';
import type { ScreenProps } from '~/navigation/routes';

const getTitle = (contentType: SearchContentType) =>
  ({ VIDEO: i18n._('Videos'), PROGRAM: i18n._('Programs'), RECIPE: i18n._('Recipes') })[contentType];

/** All that was found of one type. What narrows it goes while one scrolls down, and comes back on the way up. */
export function SearchAndFiltersResultsPage({ route: { params } }: ScreenProps<'SearchAndFiltersResults'>) {
  // The category serves the analytics here: its name is logged and its id goes to the filter
  // summary. The list hook is given the type alone.
  const { type, pageContext, categoryId, categoryName } = params;
  const { overPage } = useTheme().colors.text;
  // The const assertion keeps kind as the literal 'GLOBAL'; widened to string it would no longer
  // fit the union of searched types.
  const searched = { kind: 'GLOBAL', contentType: type } as const;
  useClearSearchOnUnmount();
  // Whatever else the hook returns is gathered in paging and passed whole to the footer, so a
  // field added to the hook reaches the footer too.
  const { contents, loading, error, refetch, loadMore, ...paging } = useSearchAndFiltersResultsAllCategories(type);
  const list = useRef<FlatList>(null);
  // Without this, a user deep in a long list would stay at the old offset in a new and perhaps
  // much shorter one. The jump is not animated, as the rows in between belong to other criteria.
  useOnNewCriteria(type, () => list.current?.scrollToOffset({ offset: 0, animated: false }));
  const [query] = useSearchQueryContext(type);
  const filters = useAnalyticsSelectedFilters(searched, categoryId);
  useLogVisit({
    logVisit: () => analytics.logSearchAndFiltersResultsVisit({ type, categoryName, query, filters }),
    logLeave: analytics.logSearchAndFiltersResultsLeave,
  });

  // RefreshView is told of no error because the list reports it itself. In the empty list the
  // error is checked first, then loading, and only then is it said that nothing was found; another
  // order could pass a failure off as no results. Sticky index 0 is the list header. Programs are
  // laid out as a grid, and recipes go without the separator.
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderLeftButtons />}
      customTitle={getTitle(type)}
      withHeaderBottomShadow
    >
      <RefreshView refetch={refetch} hasError={false} withoutScrollView>
        <ContentFlatList
          ref={list}
          contents={contents}
          pageContext={pageContext}
          isGridLayout={type === SearchContentType.Program}
          stickyHeaderIndices={[0]}
          stickyHeaderHiddenOnScroll
          ListHeaderComponent={
            <FiltersResultsHeader testID="filters-results-header-container" filterableSearchContentType={searched} />
          }
          ItemSeparatorComponent={type === SearchContentType.Recipe ? undefined : ItemSeparatorComponent}
          ListEmptyComponent={
            error ? <ListFailure refetch={refetch} /> : loading ? <Loader /> : <NoSearchAndFiltersResults />
          }
          ListFooterComponent={
            <Footer>
              <NextPageFooter {...paging} color={overPage} />
            </Footer>
          }
          onEndReachedThreshold={0.5}
          onEndReached={loadMore}
        />
      </RefreshView>
    </PageWithHeader>
  );
}

/**
 * Keeps room below the last item whatever the paging footer shows: with an x4 margin of 16, it is
 * at least 64 pixels high.
 */
const Footer = styled.View`
  min-height: ${({ theme }) => theme.margins.x4 * 4}px;
`;
