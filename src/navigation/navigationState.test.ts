import { getPageContextFromZumoModuleName, navigationTabRefToPageName } from './NavigationTabRef';
import { canNavigateBackTo, getPreviousScreenName } from './navigationState';

const tabs = (index: number) => ({
  name: 'BottomTabNavigator',
  state: { index, routes: [{ name: 'MySpace' }, { name: 'Training' }, { name: 'Nutrition' }] },
});

it.each([
  ['Nutrition', [tabs(2), { name: 'Recipe' }]],
  ['MySpace', [{ name: 'BottomTabNavigator' }, { name: 'Program' }]],
  ['Training', [{ name: 'BottomTabNavigator', state: { routes: [{ name: 'Training' }] } }, { name: 'Program' }]],
  ['Program', [tabs(1), { name: 'Program' }, { name: 'Session' }]],
  [undefined, [tabs(1)]],
])('the previous screen is %s', (name, routes) => {
  expect(getPreviousScreenName({ index: routes.length - 1, routes })).toBe(name);
});

it('finds a route at any depth', () => {
  const navigation = { getState: () => ({ index: 1, routes: [tabs(0), { name: 'Program' }] }) };
  const find = (routeName: string) => canNavigateBackTo({ routeName, navigation });
  expect(['Program', 'Nutrition', 'Recipe'].map(find)).toEqual([true, true, false]);
});

it('knows which tabs are pages, and the tab of each module', () => {
  expect(navigationTabRefToPageName('training')).toBe('training');
  expect(() => navigationTabRefToPageName('PROFILE')).toThrow('Not a page PROFILE');
  expect(getPageContextFromZumoModuleName('KALSA')).toBe('NUTRITION');
  expect(getPageContextFromZumoModuleName('MIREN')).toBe('TRAINING');
});
