/*
 * Runs the search pages as a user would, with a store and a backend whose requests can be delayed
 * or refused. The filter tests open the page through one helper and press the submit button only
 * once it is no longer busy, since its label may belong to an earlier question until then.
 * Outcomes are read from the screen, the navigation stack, the stored history and the logged
 * analytics. Real pauses are used where the order of requests matters.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, FlatList } from 'react-native';
import { analytics } from '~/analytics/analytics';
import { SearchContentType } from '~/core/schemaEnums';
import { wait } from '~/core/utils/promises';
import { GET_FILTER_SECTIONS } from '~/features/search/filters/documents';
import { addSearchToHistory, searchHistorySelector } from '~/features/search/history/searchFilterSlice';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { RootStackParams } from '~/navigation/routes';
import { openPage } from '~/test/openPage';
import { ContentSearchPage } from './ContentSearch/ContentSearchPage';
import { FiltersPage } from './Filters/FiltersPage';
import { SearchAndFiltersResultsPage } from './SearchAndFiltersResults/SearchAndFiltersResultsPage';

type Options = Parameters<typeof openPage<'Filters'>>[0];

/**
 * Opens on videos, with a submit that leads to the results page; a test overrides only the params
 * it is about. Category lies underneath so that there is a screen to go back to.
 */
const openFilters = (params: Partial<RootStackParams['Filters']> = {}, prepare?: Options['prepare']) =>
  openPage({
    name: 'Filters',
    page: FiltersPage,
    params: {
      filtersType: 'videos',
      pageContext: NavigationTabRef.Training,
      redirectionOnSubmit: 'PageRootResults',
      ...params,
    },
    below: ['Category'],
    prepare,
  });

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * Changes the text without focusing the field, so the suggestions do not open and the filters and
 * submit button stay on screen.
 */
const typeSearch = async (text: string) =>
  fireEvent.changeText(await screen.findByTestId('filters.search_input'), text);
/** Once it tells the truth. */
const findSubmit = (name: string | RegExp) => screen.findByRole('button', { name, busy: false });

it('counts what the criteria leave, remembers the search and shows the results', async () => {
  const log = jest.spyOn(analytics, 'logShowSearchResults');
  const { store, getScreens } = await openFilters();
  await findSubmit('See all videos');
  // The blanks around the word are deliberate: the history below is expected to hold "yoga"
  // without them.
  await typeSearch(' yoga ');
  await press('Gentle');
  await press('Under 15 min');
  await press('15 to 25 min');
  // The pattern takes one digit and the plural, so it matches "Display 3 results" but neither
  // "Display 1 result" nor "Display 12 results".
  await userEvent.press(await findSubmit(/^Display \d results$/));
  expect(getScreens().at(-1)).toMatchObject({ name: 'SearchAndFiltersResults', params: { type: 'VIDEO' } });
  expect(searchHistorySelector('VIDEO')(store.getState())).toMatchObject([{ query: 'yoga' }]);
  // The choices are expected without spaces and cut to eight characters: "Under 15 min" becomes
  // "Under15min" and then "Under15m".
  const filters = { multipleChoices: 'Gentle,Under15m,15to25mi', totalChoicesCount: 3 };
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ filters: expect.objectContaining(filters) }));
});

it('returns to the list that it was opened from', async () => {
  const { getScreens } = await openFilters({ categoryId: 'classes', redirectionOnSubmit: 'GoBack' });
  await press('Yoga');
  await userEvent.press(await findSubmit(/^Display \d results$/));
  // Only the screen underneath is left, which shows that the page was closed and no results page
  // was opened.
  expect(getScreens().map(({ name }) => name)).toEqual(['Category']);
});

it('never shows the number for an earlier question, and counts again after a failure', async () => {
  const { backend } = await openFilters();
  await findSubmit('See all videos');
  // Holds back the answer for "yoga" so that it arrives after the one for "zzz".
  backend.faults.add({ operation: 'getNumberOfResults', delayInMilliseconds: 600 });
  await typeSearch('yoga');
  // Longer than the 100 ms that a query alone waits, so the request for "yoga" is already sent
  // when the text changes.
  await act(() => wait(200));
  await typeSearch('zzz');
  expect(await findSubmit('No result')).toBeDisabled();
  // Lets the delayed answer come in. The label must not turn into the number for "yoga".
  await act(() => wait(600));
  expect(await findSubmit('No result')).toBeDisabled();

  backend.faults.add({ operation: 'getNumberOfResults', code: 'REFUSED' });
  await typeSearch('boxing');
  // The refusal applies to one request, so the press on "Retry" is answered with a number.
  await userEvent.press(await findSubmit('Retry'));
  await findSubmit(/^Display \d results$/);
});

it('says nothing of a search that waits for the keyboard to close', async () => {
  await openFilters();
  await findSubmit('See all videos');
  // Emits the keyboard events by hand, as no real keyboard opens in a test; the height in
  // endCoordinates is what tells open from closed.
  const moveKeyboard = (move: string, height: number) =>
    act(() => DeviceEventEmitter.emit(`keyboard${move}`, { endCoordinates: { height } }));
  moveKeyboard('WillShow', 300);
  await typeSearch('yoga');
  // The question has changed but is not sent while the keyboard is up, so the button is busy and
  // the old label does not pass for an answer.
  expect(screen.getByTestId('filters.go_to_results_button')).toBeBusy();
  moveKeyboard('WillHide', 0);
  await findSubmit(/^Display \d results$/);
});

it('keeps the filters while they are fetched again in vain', async () => {
  const { backend } = await openFilters({}, async ({ client, backend }) => {
    // Fills the cache before the refusal is added. The other way round, this query would be
    // refused itself and the page would open with nothing to keep.
    await client.query({ query: GET_FILTER_SECTIONS, variables: { input: { contentType: 'VIDEO' } } });
    backend.faults.add({ operation: 'getGenericFilterSections', code: 'REFUSED' });
  });
  await waitFor(() => expect(backend.faults.take('getGenericFilterSections')).toBeUndefined());
  // Gives the refusal time to reach the page; pressing a filter earlier would prove nothing about
  // what stays.
  await act(() => wait(50));
  await press('Gentle');
  await findSubmit(/^Display \d+ results$/);
});

it('suggests earlier and popular searches while one is about to type', async () => {
  const { store } = await openFilters({ filtersType: 'recipes' }, ({ store }) => {
    for (const query of ['soup', 'salad']) store.dispatch(addSearchToHistory(query, 'RECIPE'));
  });
  const input = await screen.findByTestId('filters.search_input');
  // Focus alone swaps the filters for the suggestions; no text is needed.
  fireEvent(input, 'focus');
  await screen.findByRole('header', { name: 'Popular searches' });
  await press('Delete soup');
  expect(searchHistorySelector('RECIPE')(store.getState())).toMatchObject([{ query: 'salad' }]);

  // Choosing an entry fills the field and also closes the suggestions, which the missing header
  // confirms.
  await press('salad');
  expect(input).toHaveDisplayValue('salad');
  expect(screen.queryByRole('header', { name: 'Popular searches' })).toBeNull();
});

it('lists all that is found, and narrows it in place', async () => {
  // Watches the prototype because the list instance is created inside the page and cannot be
  // reached from here.
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  const params = { type: SearchContentType.Video, pageContext: NavigationTabRef.Training };
  const { getScreens } = await openPage({
    name: 'SearchAndFiltersResults',
    page: SearchAndFiltersResultsPage,
    params,
    below: ['Filters'],
  });
  await press('Yoga');
  // Waits for a video that is not yoga to go, since the old list may still be shown just after the
  // press.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'HIIT express' })).not.toBeOnTheScreen());
  await screen.findByRole('button', { name: 'Good morning yoga' });
  // Exactly one jump: the new filter causes it, while opening the page causes none.
  expect(scroll.mock.calls).toEqual([[{ offset: 0, animated: false }]]);
  await press('Search / Filter');
  // The button returns to the filters already underneath and does not stack a second page of them.
  expect(getScreens().map(({ name }) => name)).toEqual(['Filters']);
});

it('does not take a failure for an empty catalogue', async () => {
  await openPage({
    name: 'ContentSearch',
    page: ContentSearchPage,
    params: { contentType: SearchContentType.Recipe },
    // The refusal is set before the page opens, so it meets the first fetch; the retry then has to
    // bring the suggestions.
    prepare: ({ backend }) =>
      backend.faults.add({ operation: 'searchAndFiltersContentsWithCountAndRankApp', code: 'REFUSED' }),
  });
  await press('Retry');
  await screen.findByRole('header', { name: 'Suggestions' });
});

it('plays one video at a time among those to plan', async () => {
  await openPage({
    name: 'ContentSearch',
    page: ContentSearchPage,
    params: { contentType: SearchContentType.Video },
    below: ['Planner'],
  });
  await screen.findByRole('header', { name: 'Suggestions' });
  const posters = await screen.findAllByRole('button', { name: /^Play ./ });
  await userEvent.press(posters[0]);
  // A video that plays no longer offers its play button. With 5 posters, 4 buttons remain after
  // the first press and still 4 after the second, as the first video gets its button back; two
  // playing at once would leave 3.
  expect(screen.getAllByRole('button', { name: /^Play ./ })).toHaveLength(posters.length - 1);
  await userEvent.press(posters[1]);
  expect(screen.getAllByRole('button', { name: /^Play ./ })).toHaveLength(posters.length - 1);
});
