import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { GET_FILTER_SECTIONS } from '~/features/search/filters/documents';
import { useSingleCheckboxFilterContext } from '~/features/search/searchOptionsState';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { openPage } from '~/test/openPage';
import { CategoryPage } from './CategoryPage';
import { GET_CATEGORY_CONTENTS } from './documents';

type Options = Parameters<typeof openPage<'Category'>>[0];

const openCategory = (categoryId: string, prepare?: Options['prepare']) =>
  openPage({
    name: 'Category',
    page: CategoryPage,
    // A link may name anything.
    params: { categoryId, pageContext: 'elsewhere' as NavigationTabRef },
    prepare,
  });

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const isListed = (title: string) => screen.queryByRole('button', { name: title }) !== null;

beforeEach(() => jest.spyOn(errorReporting, 'recordError').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('lists what a category holds, page by page, and opens it', async () => {
  const logVisit = jest.spyOn(analytics, 'logCategoryVisit');
  const { client, getScreens } = await openCategory('classes');
  const first = await screen.findByTestId('item.video.VIDEO-morning-yoga');
  expect(screen.getByRole('header', { name: 'Classes for every day' })).toBeVisible();
  expect(logVisit.mock.calls).toEqual([
    [{ categoryName: 'Classes for every day', connection: 'child', pageName: 'training' }],
  ]);

  fireEvent(first, 'endReached');
  const variables = { categoryId: 'classes', limit: 10, offset: 0 };
  await waitFor(() =>
    expect(client.readQuery({ query: GET_CATEGORY_CONTENTS, variables })?.category?.contents).toHaveLength(20),
  );

  await press('Good morning yoga');
  expect(getScreens().at(-1)).toEqual({
    name: 'Player',
    params: { contentId: 'VIDEO-morning-yoga', categoryId: 'classes', pageContext: 'TRAINING' },
  });
});

it('names the coach whose contents it gathers', async () => {
  await openCategory('coach-nora');
  await screen.findByRole('header', { name: 'Nora Belhadi' });
});

it('narrows the list by the filters at hand', async () => {
  await openCategory('classes');
  await press('Yoga');
  await screen.findByRole('button', { name: 'Evening yoga to let go' });
  expect(isListed('HIIT express')).toBe(false);

  await press('Sessions under 15 min');
  expect(await screen.findByText('No results')).toBeVisible();

  await press('Yoga');
  await press('Sessions under 15 min');
  await waitFor(() => expect(isListed('HIIT express')).toBe(true));
});

it('leaves out what was done on another page, so that the next page misses nothing', async () => {
  let leaveOutDone = () => {};
  const { account, goBack } = await openPage({
    name: 'Category',
    page: function FilteredPage(props) {
      const [, setIsChecked] = useSingleCheckboxFilterContext('VIDEO', 'video-not-done');
      leaveOutDone = () => setIsChecked(true);
      return <CategoryPage {...props} />;
    },
    params: { categoryId: 'classes', pageContext: NavigationTabRef.Training },
  });
  await screen.findByRole('button', { name: 'Good morning yoga' });
  act(leaveOutDone);
  await press('Good morning yoga');
  account.doneContentIds.push('VIDEO-morning-yoga');
  act(goBack);
  await waitFor(() => expect(isListed('Good morning yoga')).toBe(false));
});

it('lets a filter that was pressed without a network be taken back', async () => {
  const { backend } = await openCategory('classes');
  backend.faults.add({ operation: 'GetSearchedContentsByCategory', isNetworkCut: true });
  await press('Yoga');
  await screen.findByRole('button', { name: 'Retry' });
  await press('Yoga');
  await screen.findByRole('button', { name: 'HIIT express' });
});

it('frees a refused search of a filter that the server no longer knows', async () => {
  await openCategory('classes', async ({ client }) => {
    const query = {
      query: GET_FILTER_SECTIONS,
      variables: { input: { contentType: 'VIDEO', categoryId: 'classes' } } as const,
    };
    const { data } = await client.query(query);
    const sections = data?.genericFilterSections ?? [];
    const genericFilterSections = sections.map(section => ({ ...section, id: `${section.id}-gone` }));
    client.writeQuery({ ...query, data: { genericFilterSections } });
  });
  await press('Yoga');
  expect(isListed('HIIT express')).toBe(false);
  await screen.findByRole('button', { name: 'HIIT express' });
});

it('lists recipes with what one does with them', async () => {
  const { getScreens } = await openCategory('fifteen-minute-recipes');
  await press('Mango and spinach smoothie');
  expect(getScreens().at(-1)).toMatchObject({ name: 'Recipe', params: { pageContext: 'NUTRITION' } });
});

it('tells that it failed, and tries again', async () => {
  await openCategory('moods', ({ backend }) =>
    backend.faults.add({ operation: 'GetCategoryByIdApp', code: 'REFUSED' }),
  );
  await press('Retry');
  await press('I want to sweat');
});
