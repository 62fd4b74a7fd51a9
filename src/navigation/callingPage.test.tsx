import { act } from '@testing-library/react-native';
import { openPage } from '~/test/openPage';
import { openNextPage, removePage } from './callingPage';
import { navigate } from './navigate';
import type { ScreenProps } from './routes';

let page: ScreenProps<'Planner'>['navigation'];

function Page({ navigation }: ScreenProps<'Planner'>) {
  page = navigation;
  return null;
}

const open = async () => {
  const { getScreens } = await openPage({ name: 'Planner', page: Page, below: ['BottomTabNavigator'] });
  return () => getScreens().map(({ name }) => name);
};

it.each<[string, meanwhile: () => void, left: string[]]>([
  ['in front', () => {}, ['BottomTabNavigator']],
  ['below another', () => navigate('MyTheme'), ['BottomTabNavigator', 'MyTheme']],
  [
    'that has gone already',
    () => {
      page.goBack();
      navigate('MyTheme');
    },
    ['BottomTabNavigator', 'MyTheme'],
  ],
])('removes a page %s, and no other', async (_, meanwhile, left) => {
  const reportMistake = jest.spyOn(console, 'error').mockImplementation();
  const getNames = await open();
  act(meanwhile);
  act(() => removePage(page));
  expect(getNames()).toEqual(left);
  expect(reportMistake).not.toHaveBeenCalledWith(expect.stringContaining('was not handled'));
});

it('opens what follows only over the page that asks for it', async () => {
  const getNames = await open();
  act(() => openNextPage(page, 'MyTheme'));
  expect(getNames()).toEqual(['BottomTabNavigator', 'Planner', 'MyTheme']);
  act(() => openNextPage(page, 'MyAccount'));
  expect(getNames()).toEqual(['BottomTabNavigator', 'Planner', 'MyTheme']);
});
