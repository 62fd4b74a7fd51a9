import { useNavigation } from '@react-navigation/native';
import { atom, useAtom, useSetAtom, useStore } from 'jotai';
import { selectAtom } from 'jotai/utils';
import { type SetStateAction, useCallback, useEffect, useId, useLayoutEffect, useMemo, useRef } from 'react';
import type { SearchContentType } from '~/core/schemaEnums';
import {
  initialSearchOptions,
  resetSearchOptions,
  type SearchAndFiltersTypes,
  type SearchOptions,
} from './searchOptions';

type OwnedOptions = { owner?: string; options: SearchOptions };

/** One record for all lists and filters, and another on top of it for each open screen with a search of its own. */
const allSearchOptionsState = atom<OwnedOptions[]>([{ options: initialSearchOptions }]);

/** The topmost record. It starts empty with each run. */
const searchOptionsState = atom(
  get => getLast(get(allSearchOptionsState)).options,
  (_, set, update: SetStateAction<SearchOptions>) =>
    set(allSearchOptionsState, all => {
      const last = getLast(all);
      return [...all.slice(0, -1), { ...last, options: applyTo(update, last.options) }];
    }),
);

const getLast = (all: OwnedOptions[]) => all[all.length - 1];

export function useSearchAndFiltersContext() {
  const [searchOptions, setSearchOptions] = useAtom(searchOptionsState);
  const clearSearchAndFiltersContext = useClearSearchAndFilters();
  return useMemo(
    () => ({ searchOptions, setSearchOptions, clearSearchAndFiltersContext }),
    [searchOptions, setSearchOptions, clearSearchAndFiltersContext],
  );
}

/** Gives the function that forgets the criteria of all types of content. */
function useClearSearchAndFilters() {
  const setSearchOptions = useSetAtom(searchOptionsState);
  return useCallback(() => setSearchOptions(initialSearchOptions), [setSearchOptions]);
}

/** A screen starts without criteria and takes its own with it: the screens below find theirs again. */
export function useClearSearchOnUnmount({ isActive = true } = {}) {
  const owner = useId();
  const setAll = useSetAtom(allSearchOptionsState);
  // Before the effects that drop criteria which this screen doesn't offer.
  useLayoutEffect(() => {
    if (!isActive) return;
    setAll(all => [...all, { owner, options: initialSearchOptions }]);
    return () => setAll(all => all.filter(record => record.owner !== owner));
  }, [isActive, owner, setAll]);
}

type Field = keyof SearchOptions;
type Slot<F extends Field> = SearchOptions[F][SearchContentType];

/** What one field holds for one type of content. Others can change without a new draw. */
function useSlot<F extends Field>(field: F, type: SearchContentType) {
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
  }, [field, type]);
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
  const setSearchOptions = useSetAtom(searchOptionsState);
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
  const snapshot = useRef<SearchOptions>(undefined);
  snapshot.current ??= store.get(searchOptionsState);
  const isRestoreWanted = useRef(true);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (isRestoreWanted.current && snapshot.current) store.set(searchOptionsState, snapshot.current);
        isRestoreWanted.current = false;
      }),
    [navigation, store],
  );

  const preventRestore = useCallback(() => {
    isRestoreWanted.current = false;
  }, []);
  return { preventRestore };
}
