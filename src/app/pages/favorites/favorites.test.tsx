import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { FilterableFavoriteContentType } from '~/core/schemaEnums';
import { wait } from '~/core/utils/promises';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { openPage } from '~/test/openPage';
import { MyFavoritesPage } from './MyFavorites/MyFavoritesPage';
import { MyFavoritesPlannerPage } from './MyFavoritesPlanner/MyFavoritesPlannerPage';

const user = {
  favoriteContentIds: ['VIDEO-morning-yoga', 'VIDEO-evening-yoga', 'VIDEO-hiit-express', 'RECIPE-hummus'],
};

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

it('removes one favorite by a double press, though the next one slides under the finger', async () => {
  await openPage({
    name: 'MyFavorites',
    page: MyFavoritesPage,
    params: { contentType: FilterableFavoriteContentType.Video, pageContext: NavigationTabRef.MySpace },
    user,
  });
  const getBookmarks = () => screen.getAllByRole('button', { name: 'Favorite', selected: true });
  const pressFirst = (timestamp: number) =>
    act(async () => {
      fireEvent.press(getBookmarks()[0], { nativeEvent: { pageX: 350, pageY: 300, timestamp } });
      await wait(20);
    });
  await waitFor(() => expect(getBookmarks()).toHaveLength(3));
  await pressFirst(1000);
  await pressFirst(1150);
  expect(getBookmarks()).toHaveLength(2);

  await pressFirst(1600);
  expect(getBookmarks()).toHaveLength(1);
});

it('keeps the search of each type, and its filters when they can’t be asked for', async () => {
  const { backend } = await openPage({ name: 'MyFavoritesPlanner', page: MyFavoritesPlannerPage, user });
  await screen.findByText('HIIT express');
  backend.faults.add({ operation: 'myAppFavoriteVideoContents', isNetworkCut: true });
  await press('Yoga');
  await screen.findByRole('button', { name: 'Retry' });
  await press('Yoga');
  await screen.findByText('HIIT express');
  await press('Yoga');
  await waitFor(() => expect(screen.queryByText('HIIT express')).not.toBeOnTheScreen());

  await userEvent.press(screen.getByRole('tab', { name: 'Recipes' }));
  await screen.findByText(/hummus/i);
  await userEvent.press(screen.getByRole('tab', { name: 'Sessions' }));
  await screen.findByRole('button', { name: 'Yoga', selected: true });
});
