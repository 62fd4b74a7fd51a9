import { type RouteProp, useNavigation, useNavigationState, useRoute } from '@react-navigation/native';
import { atom, useAtom, useSetAtom, useStore } from 'jotai';
import { selectAtom } from 'jotai/utils';
import { type SetStateAction, useCallback, useEffect, useMemo, useRef } from 'react';
import type { SearchContentType } from '~/core/schemaEnums';
import {
  initialSearchOptions,
  resetSearchOptions,
  type SearchAndFiltersTypes,
  type SearchOptions,
} from './searchOptions';

/** The criteria of each search by its id. They live only while the app runs. */
const allSearchOptionsState = atom<{ [searchId: string]: SearchOptions | undefined }>({});

/**
 * The search of the screen around the caller. Its id is that of the screen which began it, and is a parameter of the
 * screens that refine it or show what it finds.
 */
export function useSearchId() {
  const { key, params } = useRoute<RouteProp<{ screen: { searchId?: string } | undefined }>>();
  return params?.searchId ?? key;
}

function useSearchOptionsState() {
  const searchId = useSearchId();
  return useMemo(() => {
    const read = (options = initialSearchOptions) => options;
    return atom(
      get => read(get(allSearchOptionsState)[searchId]),
      (_, set, update: SetStateAction<SearchOptions>) =>
        set(allSearchOptionsState, all => ({ ...all, [searchId]: applyTo(update, read(all[searchId])) })),
    );
  }, [searchId]);
}

export function useSearchAndFiltersContext() {
  const [searchOptions, setSearchOptions] = useAtom(useSearchOptionsState());
  return useMemo(() => ({ searchOptions, setSearchOptions }), [searchOptions, setSearchOptions]);
}

/** For the screens that can begin a search: it goes with them. */
export function useClearSearchOnUnmount() {
  const { key } = useRoute();
  const setAll = useSetAtom(allSearchOptionsState);
  useEffect(() => () => setAll(({ [key]: _, ...others }) => others), [key, setAll]);
}

/** Whether the filters page of this search is in front. */
export function useIsSearchRefined() {
  const searchId = useSearchId();
  return useNavigationState(({ routes, index }) => {
    const { name, params = {} } = routes[index];
    return name === 'Filters' && 'searchId' in params && params.searchId === searchId;
  });
}

type Field = keyof SearchOptions;
type Slot<F extends Field> = SearchOptions[F][SearchContentType];

/** What one field holds for one type of content. Others can change without a new draw. */
function useSlot<F extends Field>(field: F, type: SearchContentType) {
  const searchOptionsState = useSearchOptionsState();
  const slot = useMemo(() => {
    const read = (options: SearchOptions): Slot<F> => options[field][type];
    const value = selectAtom(searchOptionsState, read);
    return atom(
      get => get(value),
      (_, set, update: (value: Slot<F>) => Slot<F>) =>
        set(searchOptionsState, options => ({
          ...options,
          [field]: { ...options[field], [type]: update(read(options)) },
        })),
    );
  }, [searchOptionsState, field, type]);
  return useAtom(slot);
}

function applyTo<Value>(update: SetStateAction<Value>, value: Value) {
  return update instanceof Function ? update(value) : update;
}

type Sections<Value> = { [sectionId: string]: Value | undefined };
type SectionsSlot<Value> = readonly [Sections<Value>, (update: (sections: Sections<Value>) => Sections<Value>) => void];

function useSection<Value>([sections, setSections]: SectionsSlot<Value>, sectionId: string) {
  const set = useCallback(
    (update: SetStateAction<Value | undefined>) =>
      setSections(current => ({ ...current, [sectionId]: applyTo(update, current[sectionId]) })),
    [sectionId, setSections],
  );
  return [sections[sectionId], set] as const;
}

/** The ids of the chosen choices. */
export const useMultipleChoicesFilterContext = (type: SearchContentType, sectionId: string) =>
  useSection(useSlot('multipleChoicesFiltersByTypeAndSectionId', type), sectionId);

/** The ids of the chosen coaches. */
export const useCoachFilterContext = (type: SearchContentType, sectionId: string) =>
  useSection(useSlot('coachFiltersByTypeAndSectionId', type), sectionId);

export const useSingleCheckboxFilterContext = (type: SearchContentType, sectionId: string) =>
  useSection(useSlot('singleCheckboxFiltersByTypeAndSectionId', type), sectionId);

export function useSearchQueryContext(type: SearchContentType) {
  const [query, setQuery] = useSlot('queryByType', type);
  const set = useCallback(
    (update: SetStateAction<string>) => setQuery(current => applyTo(update, current)),
    [setQuery],
  );
  return [query, set] as const;
}

export function useResetFiltersAndSearchQuery(contentType: SearchContentType) {
  const setSearchOptions = useSetAtom(useSearchOptionsState());
  return useMemo(
    () => ({
      resetSomeFiltersOrSearch: (kinds: SearchAndFiltersTypes[]) =>
        setSearchOptions(options => resetSearchOptions(options, contentType, kinds)),
      resetAllFiltersAndSearch: () => setSearchOptions(options => resetSearchOptions(options, contentType)),
    }),
    [contentType, setSearchOptions],
  );
}

/** Leaving the screen backwards brings back the criteria with which it was opened, unless that was prevented before. */
export function useRestoreSearchOptionsOnLeave() {
  const navigation = useNavigation();
  const store = useStore();
  const searchOptionsState = useSearchOptionsState();
  const snapshot = useRef<SearchOptions>(undefined);
  snapshot.current ??= store.get(searchOptionsState);
  const isRestoreWanted = useRef(true);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (isRestoreWanted.current && snapshot.current) store.set(searchOptionsState, snapshot.current);
        isRestoreWanted.current = false;
      }),
    [navigation, store, searchOptionsState],
  );

  const preventRestore = useCallback(() => {
    isRestoreWanted.current = false;
  }, []);
  return { preventRestore };
}
