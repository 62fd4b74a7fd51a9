/*
 * Builds the loggers for searches, their results and the lists in the app. Those made by `event`
 * are given a name and one converter per property, sometimes with options such as the 500 ms
 * batching of scrolls. The two that carry selected filters call `analyticsService` directly
 * instead, because the filters arrive as a nested object while event properties are flat.
 */
import { analyticsService } from '~/analytics/service';
import { event, optional, optionalText, pageName, searchText, text, timeSpentOnPage } from './event';

/** What is selected on the filters page, as a few short texts and their numbers. */
type SelectedFilters = {
  singleChoices: string;
  singleChoicesCount: number;
  multipleChoices: string;
  multipleChoicesCount: number;
  coachChoices: string;
  coachChoicesCount: number;
  totalChoicesCount: number;
};

type Search = { type: string; categoryName?: string | null; query?: string | null; filters: SelectedFilters };

/** Searches, filters and lists. */
export const searchEvents = {
  logSearchVisit: event('visit_search', { filtersType: text, categoryName: optionalText }),
  logSearchLeave: event('leave_search', { timeSpentOnPage }),
  // The raw query is split off from the rest, so that what goes out as `query` is the result of
  // `searchText`.
  logSearchAndFiltersResultsVisit: ({ filters, query, ...properties }: Search) =>
    analyticsService.logEvent('visit_search_results', { ...properties, ...filters, query: searchText(query) }),
  logSearchAndFiltersResultsLeave: event('leave_search_results', { timeSpentOnPage }),

  // `resultsCount` stays in `properties` and so goes out beside `type` and `categoryName`, without
  // being named here.
  logShowSearchResults: ({ filters, query, ...properties }: Search & { resultsCount: number }) =>
    analyticsService.logEvent('show_search_results', { ...properties, ...filters, query: searchText(query) }),
  logFilterSearchBarClick: event('click_filter_search_bar'),
  logQuickFilterClick: event('click_quick_filter', { filterId: text, filterName: text }),
  logSearchTextQuerySuggestionClick: event('click_search_text_query_suggestion', { query: searchText }),
  logSearchTextQueryHistoryClick: event('click_search_text_query_history_item', { query: searchText }),

  logListScroll: event(
    'list_scroll',
    { listName: text, listType: text, pageName: optional(pageName) },
    { batchDelayMs: 500 },
  ),
  logListEndReached: event('list_end_reached', {
    listType: text,
    listName: text,
    pageName: optional(pageName),
    // False and undefined both end as undefined, so the property is either the text 'true' or has
    // no value.
    paginated: (isPaginated: boolean | undefined) => (isPaginated ? 'true' : undefined),
  }),
};
