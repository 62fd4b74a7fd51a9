/*
 * Keeps recent searches in one list per content type, with the entries of several users side by
 * side. Adding and removing touch only entries visible to the current user, and the selectors
 * apply the same test when reading. New entries are appended, and both the limit and the removal
 * of duplicates rely on that order.
 */
import { createAction, createSelector, createSlice } from '@reduxjs/toolkit';
import type { Migrations } from '~/core/persistence/persistSlices';
import type { SearchContentType } from '~/core/schemaEnums';
import { setUser } from '~/core/userActions';

/**
 * Counted per content type and over what one user sees, so a whole list may be longer.
 */
const MAX_HISTORY_SEARCH_NUMBER = 10;

export type HistoryEntry = {
  query: string;
  date: string;
  /** Whose search it was. One without is everybody's. */
  userId?: string;
};

type Histories = { recipeHistory: HistoryEntry[]; programHistory: HistoryEntry[]; videoHistory: HistoryEntry[] };

/** The newest entries come last. */
type SearchFilterState = Histories & { userId?: string };

const initialState: SearchFilterState = { recipeHistory: [], programHistory: [], videoHistory: [] };

/**
 * The satisfies clause makes a new content type fail to compile until it has a list.
 */
const fields = {
  RECIPE: 'recipeHistory',
  PROGRAM: 'programHistory',
  VIDEO: 'videoHistory',
} as const satisfies Record<SearchContentType, keyof Histories>;

/**
 * The date is taken while the action is prepared, which keeps the reducer free of side effects.
 */
export const addSearchToHistory = createAction(
  'ADD_SEARCH_TO_HISTORY',
  (query: string, contentType: SearchContentType) => ({
    payload: { query, contentType, date: new Date().toISOString() },
  }),
);

export const removeSearchFromHistory = createAction(
  'REMOVE_SEARCH_FROM_HISTORY',
  (query: string, contentType: SearchContentType) => ({ payload: { query, contentType } }),
);

/**
 * Without a current user, only entries that belong to nobody are visible.
 */
const isVisibleTo = (userId: string | undefined) => (entry: HistoryEntry) =>
  entry.userId === undefined || entry.userId === userId;

/** What was last searched for, by type of content. Users of one phone keep theirs, and don't see each other's. */
const searchFilterSlice = createSlice({
  name: 'searchFilter',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(addSearchToHistory, (state, { payload: { query, contentType, date } }) => {
        const { userId } = state;
        const field = fields[contentType];
        const isMine = isVisibleTo(userId);
        const text = query.trim();
        // An earlier entry for the same search goes, whatever its case, so that repeating a search
        // moves it to the end. Entries of other users stay.
        const kept = state[field].filter(entry => !isMine(entry) || !isSameSearch(entry.query, text));
        const mine = kept.filter(isMine);
        // The first visible entry is the oldest. With 10 of them it makes room and the new one
        // brings the count back to 10; with 9 nothing goes. An entry without a user counts here
        // too, and when dropped it is gone for everybody.
        const oldest = mine.length >= MAX_HISTORY_SEARCH_NUMBER ? mine[0] : undefined;
        state[field] = [...kept.filter(entry => entry !== oldest), { query: text, date, userId }];
      })
      .addCase(removeSearchFromHistory, (state, { payload: { query, contentType } }) => {
        const field = fields[contentType];
        const isMine = isVisibleTo(state.userId);
        // Compares the exact text, unlike adding, so the query must be passed as it is stored.
        state[field] = state[field].filter(entry => !isMine(entry) || entry.query !== query);
      })
      .addCase(setUser, (state, { payload }) => {
        // Switching users deletes nothing; it only changes which entries are visible and whose
        // name new ones bear.
        state.userId = payload.user.id;
      }),
  selectors: {
    recipeHistorySelector: selectVisible('recipeHistory'),
    programHistorySelector: selectVisible('programHistory'),
    videoHistorySelector: selectVisible('videoHistory'),
  },
});

/**
 * Has to be a hoisted function, because createSlice above calls it while the module loads. The
 * memoised selector returns the same array until the list or the user changes.
 */
function selectVisible(field: keyof Histories) {
  return createSelector(
    [(state: SearchFilterState) => state[field], ({ userId }: SearchFilterState) => userId],
    (history, userId) => history.filter(isVisibleTo(userId)),
  );
}

const { recipeHistorySelector, programHistorySelector, videoHistorySelector } = searchFilterSlice.selectors;
const selectors = { RECIPE: recipeHistorySelector, PROGRAM: programHistorySelector, VIDEO: videoHistorySelector };

export const searchHistorySelector = (contentType: SearchContentType) => selectors[contentType];
export const searchFilterReducer = searchFilterSlice.reducer;

const isSameSearch = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Keeps the newest of entries that differ in case and outer spaces only. */
export const omitNearlyDuplicatesAndTrim = (history: HistoryEntry[]) =>
  history
    .map(entry => ({ ...entry, query: entry.query.trim() }))
    .filter(({ query }, index, all) => !all.slice(index + 1).some(newer => isSameSearch(newer.query, query)));

/**
 * Brings stored lists under the rule that adding follows: 'Yoga ' followed by 'yoga' leaves only
 * the later 'yoga'.
 */
export const migrations: Migrations = {
  0: ({ recipeHistory, programHistory, videoHistory }: Histories) => ({
    recipeHistory: omitNearlyDuplicatesAndTrim(recipeHistory),
    programHistory: omitNearlyDuplicatesAndTrim(programHistory),
    videoHistory: omitNearlyDuplicatesAndTrim(videoHistory),
  }),
};
