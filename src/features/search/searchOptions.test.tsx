/*
 * Checks the search criteria both as state shared between screens and as plain functions.
 * openScreen renders the hooks inside a route and a jotai store; screens that are given the same
 * store can share a search, by its id, or keep separate ones. Leaving a screen is played by
 * calling the listeners that the mocked navigation has collected. The last test works on plain
 * options without any screen.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { createStore, Provider } from 'jotai';
import type { ReactNode } from 'react';
import {
  getHasAnyFiltersOrQuery,
  getSearchOptionsWithoutUnknownFilters,
  getSearchParamsFromSearchOptionsAndType,
  initialSearchOptions,
} from './searchOptions';
import {
  useClearSearchOnUnmount,
  useMultipleChoicesFilterContext,
  useResetFiltersAndSearchQuery,
  useRestoreSearchOptionsOnLeave,
  useSearchAndFiltersContext,
  useSearchQueryContext,
} from './searchOptionsState';

/**
 * Jest lifts jest.mock above the other code and lets its factory use outer variables only if their
 * names begin with mock.
 */
const mockLeave = new Set<() => void>();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The event's name is ignored, which is enough as long as the hooks under test listen to one
  // event. The returned function unsubscribes, as the effect's cleanup expects.
  useNavigation: () => ({
    addListener: (_: string, listener: () => void) => {
      mockLeave.add(listener);
      return () => mockLeave.delete(listener);
    },
  }),
}));
const leave = () => act(() => mockLeave.forEach(listener => void listener()));

/** A screen with a search of its own, unless it is told another one's. */
function openScreen(key: string, { store = createStore(), searchId }: Partial<Search> = {}) {
  // Without a searchId the hooks fall back on the key, so the screen owns its search. With
  // searchId 'category', the screen 'filters' reads and writes the search of 'category'.
  const route = { key, name: key, params: { searchId } };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <NavigationRouteContext value={route}>{children}</NavigationRouteContext>
    </Provider>
  );
  const { result, unmount } = renderHook(
    () => {
      // Clears what is stored under the route's key, not under searchId, so a screen that borrows
      // a search doesn't take it along.
      useClearSearchOnUnmount();
      return {
        ...useSearchAndFiltersContext(),
        zones: useMultipleChoicesFilterContext('VIDEO', 'zones'),
        query: useSearchQueryContext('RECIPE'),
        reset: useResetFiltersAndSearchQuery('VIDEO'),
      };
    },
    { wrapper },
  );
  // Reads result.current at the time of the call, so it uses the setter of the latest draw.
  const search = (query: string) => act(() => result.current.query[1](query));
  // Each call mounts the hook anew, and with it a new snapshot of the criteria as they are at that
  // moment.
  const visit = () => renderHook(() => useRestoreSearchOptionsOnLeave(), { wrapper }).result.current;
  return { store, result, search, visit, unmount };
}

type Search = { store: ReturnType<typeof createStore>; searchId: string };

it('narrows one type of content and leaves the others alone', () => {
  const { result } = openScreen('results');
  act(() => {
    result.current.zones[1](['legs']);
    // There is no new draw between the two calls, so this one has to start from the stored value:
    // ['legs'] becomes ['legs', 'back'].
    result.current.zones[1]((chosen = []) => [...chosen, 'back']);
    result.current.query[1](' soup ');
  });
  const read = () => {
    const { searchOptions } = result.current;
    return {
      videos: getSearchParamsFromSearchOptionsAndType(searchOptions, 'VIDEO'),
      recipes: getSearchParamsFromSearchOptionsAndType(searchOptions, 'RECIPE'),
      hasVideoFilters: getHasAnyFiltersOrQuery(searchOptions, 'VIDEO').hasAnyFiltersOrQuery,
    };
  };
  expect(read()).toEqual({
    videos: { multipleChoicesFilters: [{ sectionId: 'zones', choicesIds: ['legs', 'back'] }] },
    recipes: { query: 'soup' },
    hasVideoFilters: true,
  });

  // The section stays in the state with an empty list, which must count as no filter.
  act(() => result.current.zones[1]([]));
  expect(read()).toEqual({ videos: {}, recipes: { query: 'soup' }, hasVideoFilters: false });
  // This reset is bound to VIDEO, so the recipe query survives.
  act(() => result.current.reset.resetAllFiltersAndSearch());
  expect(read().recipes).toEqual({ query: 'soup' });
});

it('undoes a visit to the filters that ends backwards, unless its choices were applied', () => {
  const { store, result } = openScreen('category');
  const filters = openScreen('filters', { store, searchId: 'category' });
  filters.visit();
  filters.search('soup');
  expect(result.current.query[0]).toBe('soup');
  leave();
  expect(result.current.searchOptions).toEqual(initialSearchOptions);

  // The first visit's listener is still registered, but it spent its right to restore when it ran,
  // so the next leave doesn't bring the old criteria back.
  const { preventRestore } = filters.visit();
  filters.search('salad');
  preventRestore();
  leave();
  // Unmounting clears only the key 'filters', so 'salad' stays under 'category'.
  filters.unmount();
  expect(result.current.query[0]).toBe('salad');
});

it('keeps the searches of several screens apart, each as long as its screen', () => {
  const lower = openScreen('lower');
  const { store } = lower;
  lower.search('soup');
  const upper = openScreen('upper', { store });
  expect(upper.result.current.searchOptions).toEqual(initialSearchOptions);
  upper.search('salad');
  expect(lower.result.current.query[0]).toBe('soup');

  lower.unmount();
  // The same key in the same store begins empty, because the unmount removed its entry.
  expect(openScreen('lower', { store }).result.current.searchOptions).toEqual(initialSearchOptions);
  expect(upper.result.current.query[0]).toBe('salad');
});

it('drops what the server no longer offers', () => {
  // VIDEO holds a lost choice, a lost section and a checkbox whose id now belongs to a section
  // with choices. RECIPE holds the same lost section, to show that other types aren't touched.
  const options = {
    ...initialSearchOptions,
    multipleChoicesFiltersByTypeAndSectionId: {
      ...initialSearchOptions.multipleChoicesFiltersByTypeAndSectionId,
      VIDEO: { zones: ['legs', 'gone'], old: ['x'] },
      RECIPE: { old: ['x'] },
    },
    singleCheckboxFiltersByTypeAndSectionId: {
      ...initialSearchOptions.singleCheckboxFiltersByTypeAndSectionId,
      VIDEO: { isNew: true, zones: true },
    },
  };
  const kept = getSearchOptionsWithoutUnknownFilters(options, 'VIDEO', [
    { id: 'zones', choices: [{ id: 'legs' }] },
    { id: 'isNew' },
  ]);
  expect(kept.multipleChoicesFiltersByTypeAndSectionId).toMatchObject({
    VIDEO: { zones: ['legs'] },
    RECIPE: { old: ['x'] },
  });
  // toMatchObject overlooks extra keys, so the absence of the section needs a check of its own.
  expect(kept.multipleChoicesFiltersByTypeAndSectionId.VIDEO).not.toHaveProperty('old');
  expect(kept.singleCheckboxFiltersByTypeAndSectionId.VIDEO).toEqual({ isNew: true });
});
