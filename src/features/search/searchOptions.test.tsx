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

const mockLeave = new Set<() => void>();
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => ({
    addListener: (_: string, listener: () => void) => {
      mockLeave.add(listener);
      return () => mockLeave.delete(listener);
    },
  }),
}));
const leave = () => act(() => mockLeave.forEach(listener => void listener()));

function openFilters() {
  const store = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(
    () => ({
      ...useSearchAndFiltersContext(),
      zones: useMultipleChoicesFilterContext('VIDEO', 'zones'),
      query: useSearchQueryContext('RECIPE'),
      reset: useResetFiltersAndSearchQuery('VIDEO'),
    }),
    { wrapper },
  );
  const visit = () => renderHook(() => useRestoreSearchOptionsOnLeave(), { wrapper }).result.current;
  const openScreen = () => renderHook(() => useClearSearchOnUnmount(), { wrapper });
  return { result, visit, openScreen };
}

it('narrows one type of content and leaves the others alone', () => {
  const { result } = openFilters();
  act(() => {
    result.current.zones[1](['legs']);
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

  act(() => result.current.zones[1]([]));
  expect(read()).toEqual({ videos: {}, recipes: { query: 'soup' }, hasVideoFilters: false });
  act(() => result.current.reset.resetAllFiltersAndSearch());
  expect(read().recipes).toEqual({ query: 'soup' });
});

it('undoes a visit to the filters that ends backwards, unless its choices were applied', () => {
  const { result, visit } = openFilters();
  visit();
  act(() => result.current.query[1]('soup'));
  leave();
  expect(result.current.searchOptions).toEqual(initialSearchOptions);

  const { preventRestore } = visit();
  act(() => result.current.query[1]('salad'));
  preventRestore();
  leave();
  expect(result.current.query[0]).toBe('salad');
});

it('leaves a screen its criteria while another one has its own', () => {
  const { result, openScreen } = openFilters();
  const search = (query: string) => act(() => result.current.query[1](query));
  const lower = openScreen();
  search('soup');
  const upper = openScreen();
  expect(result.current.searchOptions).toEqual(initialSearchOptions);
  search('salad');
  upper.unmount();
  expect(result.current.query[0]).toBe('soup');

  // All screens go at once, in any order.
  const last = openScreen();
  lower.unmount();
  last.unmount();
  expect(result.current.searchOptions).toEqual(initialSearchOptions);
});

it('drops what the server no longer offers', () => {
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
  expect(kept.multipleChoicesFiltersByTypeAndSectionId.VIDEO).not.toHaveProperty('old');
  expect(kept.singleCheckboxFiltersByTypeAndSectionId.VIDEO).toEqual({ isNew: true });
});
