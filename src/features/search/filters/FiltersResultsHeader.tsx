import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { useScrollWhenWider } from '~/app/atoms/HorizontalScroll/useScrollWhenWider';
import { useHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import type { RootStackParams } from '~/navigation/routes';
import { GoToFiltersButton } from '../bar/GoToFiltersButton';
import { useSearchAndFiltersContext, useSearchId } from '../searchOptionsState';
import type { FilterableSearchContentType } from './filterableSearchContentType';
import { QuickFilterButton } from './QuickFilterButton';
import { useFilterSectionsData } from './useFilterSectionsData';
import { useQuickFilters } from './useQuickFilters';
import { useSelectedFilters } from './useSelectedFilters';

type FiltersResultsHeaderProps = {
  filterableSearchContentType: FilterableSearchContentType;
  /** What the filters page is told. Without it, that page is the one before this one. */
  filters?: Omit<RootStackParams['Filters'], 'searchId'>;
  /** Scrolls the list under the header by so many px. */
  addScroll?: (change: number) => void;
  testID?: string;
};

/** What narrows a list, over the list: the search, and the filters that are used most. */
export function FiltersResultsHeader({
  filterableSearchContentType,
  filters,
  addScroll,
  testID,
}: FiltersResultsHeaderProps) {
  const { contentType } = filterableSearchContentType;
  const { margins } = useTheme();
  const navigation = useNavigation();
  const { headerHeight } = useHeaderHeight();
  const holder = useRef<View>(null);
  const { filterSections, loading } = useFilterSectionsData(filterableSearchContentType, {
    categoryId: filters?.categoryId,
    fetchPolicy: 'cache-first',
  });
  const searchId = useSearchId();
  const { searchOptions } = useSearchAndFiltersContext();
  const { totalChoicesCount } = useSelectedFilters(filterSections, contentType);
  const quickFilters = useQuickFilters(filterSections) ?? [];
  const scrollWhenWider = useScrollWhenWider();
  const isAwaitingFilters = loading && !filterSections;

  /** So that the results begin right under the page's header when the user comes back. */
  const scrollUnder = (height: number) =>
    holder.current?.measureInWindow((_x, y) => addScroll?.(y - height - margins.x6));

  const isFocused = useIsFocused();
  /** As it was when the user left for the filters: browsers give a hidden header no height. */
  const heightBefore = useRef<number>(undefined);
  const finishScroll = useEffectEvent(() => {
    if (heightBefore.current !== undefined) scrollUnder(heightBefore.current);
    heightBefore.current = undefined;
  });
  // The list may have been too short before, and a browser doesn't scroll what it hides.
  useEffect(() => {
    if (isFocused) finishScroll();
  }, [isFocused]);

  function startScroll() {
    heightBefore.current = headerHeight;
    scrollUnder(headerHeight);
  }

  return (
    <Holder ref={holder} collapsable={false} testID={testID}>
      <BarHolder>
        <GoToFiltersButton
          filters={filters ? { ...filters, searchId } : navigation.goBack}
          searchQuery={searchOptions.queryByType[contentType]}
          totalSelectedFilters={totalChoicesCount}
          onDidPress={startScroll}
        />
      </BarHolder>
      {(quickFilters.length > 0 || isAwaitingFilters) && (
        <QuickFilters {...scrollWhenWider}>
          {quickFilters.map(quickFilter => (
            <QuickFilterButton
              key={`${quickFilter.section.id}.${quickFilter.choice.id}`}
              quickFilter={quickFilter}
              contentType={contentType}
            />
          ))}
        </QuickFilters>
      )}
    </Holder>
  );
}

const Holder = styled.View`
  background-color: ${({ theme }) => theme.colors.background.page};
`;

const BarHolder = styled.View`
  padding: ${({ theme: { margins } }) => `${margins.x6}px ${margins.x4}px ${margins.x8}px`};
`;

/** Keeps its height while the filters are on their way, so that the list under it stays in place. */
const QuickFilters = styled.ScrollView.attrs(({ theme }) => ({
  ...horizontalScroll,
  bounces: false,
  contentContainerStyle: { paddingHorizontal: theme.margins.x4 },
}))`
  flex-grow: 0;
  min-height: ${({ theme }) => (theme.fonts.body_M.textStyle.lineHeight ?? 0) + 2 * theme.margins.x2 + theme.margins.x4}px;
  padding-bottom: ${({ theme }) => theme.margins.x4}px;
`;
