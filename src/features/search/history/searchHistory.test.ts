/*
 * Checks the search history through a store of its own in each test: what is added, removed and
 * kept, and for whom. createHistory dispatches the slice's actions for videos and reads back the
 * queries alone, oldest first. The last test needs no store and calls the first migration
 * directly.
 */
import { setUser } from '~/core/userActions';
import { createStore } from '~/store';
import { addSearchToHistory, migrations, removeSearchFromHistory, searchHistorySelector } from './searchFilterSlice';

function createHistory() {
  const store = createStore();
  const user = { firstName: null, gender: null, createdAt: '2026-01-01T00:00:00Z', locale: 'en' } as const;
  return {
    signIn: (id: string) => void store.dispatch(setUser({ ...user, id })),
    search(...queries: string[]) {
      for (const query of queries) store.dispatch(addSearchToHistory(query, 'VIDEO'));
    },
    remove: (query: string) => void store.dispatch(removeSearchFromHistory(query, 'VIDEO')),
    list: () => searchHistorySelector('VIDEO')(store.getState()).map(({ query }) => query),
  };
}

const eleven = Array.from({ length: 11 }, (_, index) => `search ${index}`);

it('keeps the last ten searches, each once', () => {
  const history = createHistory();
  history.signIn('ada');
  history.search(...eleven);
  expect(history.list()).toEqual(eleven.slice(1));
  // The spaces go and case is ignored when the same search is looked for, so the old entry gives
  // way to the new spelling at the end.
  history.search(' SEARCH 4 ');
  expect(history.list()).toEqual([...eleven.slice(1).filter(query => query !== 'search 4'), 'SEARCH 4']);

  // Removal is exact about case: this leaves all ten, while the spelling as stored takes one away.
  history.remove('search 4');
  expect(history.list()).toHaveLength(10);
  history.remove('SEARCH 4');
  expect(history.list()).toHaveLength(9);
});

it('belongs to the user who searched', () => {
  const history = createHistory();
  history.search('before anybody');
  history.signIn('ada');
  history.search('yoga');
  history.signIn('ben');
  // Nine searches and this one make ten, so none drops out.
  history.search(...eleven.slice(0, 9), 'Yoga');
  history.remove('yoga');
  expect(history.list()).toEqual([...eleven.slice(0, 9), 'Yoga']);

  history.signIn('ada');
  expect(history.list()).toEqual(['yoga']);
});

it('tidies what older versions stored', () => {
  // The dates run from 2025-01-01 to 2025-01-04, so the expected list shows that the latest
  // spelling wins.
  const stored = {
    recipeHistory: [],
    programHistory: [],
    videoHistory: ['Yoga ', 'run', ' yoga', 'YOGA'].map((query, index) => ({ query, date: `2025-01-0${index + 1}` })),
  };
  expect(migrations[0](stored)).toEqual({
    ...stored,
    videoHistory: [
      { query: 'run', date: '2025-01-02' },
      { query: 'YOGA', date: '2025-01-04' },
    ],
  });
});
