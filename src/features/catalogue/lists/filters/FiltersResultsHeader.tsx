/*
 * Joins the search bar and the quick filters over a list. The sections from the server feed both:
 * the quick filters are picked from them, and the number on the bar counts only choices they still
 * contain. The choices themselves live in the shared search context, so a press on a quick filter
 * also changes that number. Pressing the bar opens the filters page first and then scrolls the
 * list beneath.
 */
import { useMemo, useRef } from 'react';
import type { View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { useHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import type { SearchContentType } from '~/core/schemaEnums';
import { useSearchAndFiltersContext } from '~/features/search/searchOptionsState';
import type { RootStackParams } from '~/navigation/routes';
import { GoToFiltersButton } from './GoToFiltersButton';
import { QuickFilterButton } from './QuickFilterButton';
import { countSelectedFilters, getQuickFilters } from './quickFilters';
import { useFilterSectionsData } from './useFilterSectionsData';

type FiltersResultsHeaderProps = {
  contentType: SearchContentType;
  /** What the filters page is told. */
  filters: RootStackParams['Filters'];
  /** Scrolls the list under the header by so many px. */
  addScroll?: (change: number) => void;
};

/** What narrows a list, over the list: the search, and the filters that are used most. */
export function FiltersResultsHeader({ contentType, filters, addScroll }: FiltersResultsHeaderProps) {
  const { margins } = useTheme();
  // Taken off the holder's place in the window when scrolling, together with the x6 margin. With
  // the holder at 300, a header of 100 and a margin of 24, the list scrolls by 176 and the holder
  // ends 24 px under the header.
  const { headerHeight } = useHeaderHeight();
  // Measured only on a press, since its place changes as the list scrolls. Before mounting it is
  // null and no scroll happens.
  const holder = useRef<View>(null);
  // Until the sections arrive the empty list stands in, so no quick filters are drawn.
  const { filterSections = [] } = useFilterSectionsData({ contentType, categoryId: filters.categoryId });
  const { searchOptions } = useSearchAndFiltersContext();
  const quickFilters = useMemo(() => getQuickFilters(filterSections), [filterSections]);

  /** So that the results begin right under the page's header when the user comes back. */
  const scrollToTop = () => holder.current?.measureInWindow((_x, y) => addScroll?.(y - headerHeight - margins.x6));

  // `collapsable={false}` keeps the holder as a native view on Android, which could otherwise
  // flatten it away and leave nothing to measure.
  return (
    <Holder ref={holder} collapsable={false}>
      <BarHolder>
        <GoToFiltersButton
          filters={filters}
          searchQuery={searchOptions.queryByType[contentType]}
          totalSelectedFilters={countSelectedFilters(searchOptions, contentType, filterSections)}
          onDidPress={scrollToTop}
        />
      </BarHolder>
      {quickFilters.length > 0 && (
        <QuickFilters>
          {quickFilters.map(quickFilter => (
            <QuickFilterButton
              key={`${quickFilter.sectionId}.${quickFilter.choice.id}`}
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

/**
 * A scroll view grows to fill its parent by default; `flex-grow: 0` keeps this row as high as its
 * buttons. The side padding is on the content, so buttons can scroll up to the screen's edge.
 */
const QuickFilters = styled.ScrollView.attrs(({ theme }) => ({
  horizontal: true,
  bounces: false,
  showsHorizontalScrollIndicator: false,
  contentContainerStyle: { paddingHorizontal: theme.margins.x4 },
}))`
  flex-grow: 0;
  padding-bottom: ${({ theme }) => theme.margins.x4}px;
`;
