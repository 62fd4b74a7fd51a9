import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { NavigationService } from '~/navigation/NavigationService';
import { renderInKit } from '~/test/renderInKit';
import { PageWithHeader } from './PageWithHeader';

type Props = ComponentProps<typeof PageWithHeader>;

jest.useFakeTimers();

const Root = createStackNavigator();
const Tabs = createStackNavigator();

/** A page of the root stack, above the tabs or alone. */
function renderPage(props: Props, { isAboveTabs = true, name = 'Recipe' } = {}) {
  renderInKit(
    <NavigationContainer
      ref={NavigationService.setTopLevelNavigator}
      initialState={{
        index: isAboveTabs ? 1 : 0,
        routes: isAboveTabs ? [{ name: 'BottomTabNavigator' }, { name }] : [{ name }],
      }}
    >
      <Root.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Root.Screen name="BottomTabNavigator">
          {() => (
            <Tabs.Navigator screenOptions={{ headerShown: false }}>
              <Tabs.Screen name="MySpace">{() => <Text>The first tab</Text>}</Tabs.Screen>
              <Tabs.Screen name="Nutrition">{() => <Text>The nutrition tab</Text>}</Tabs.Screen>
            </Tabs.Navigator>
          )}
        </Root.Screen>
        <Root.Screen name={name}>{() => <PageWithHeader {...props} />}</Root.Screen>
      </Root.Navigator>
    </NavigationContainer>,
  );
}

const own = 'Own title';
const node = <Text>Search</Text>;

it.each<[string, Props, string | undefined]>([
  ['its tab', { navigationTabRef: 'NUTRITION' }, 'Nutrition'],
  ['its own title', { navigationTabRef: 'NUTRITION', customTitle: own }, own],
  ['its own title even without its tab', { navigationTabRef: 'NUTRITION', customTitle: own, withoutTitle: true }, own],
  ['nothing', { navigationTabRef: 'NUTRITION', withoutTitle: true }, undefined],
  ['the wordmark', { customTitle: own, withQRNLOGO: true }, undefined],
  ['a node of its own', { customTitle: own, withQRNLOGO: true, headerCenterNode: node }, 'Search'],
])('a page shows %s', (_, props, title) => {
  renderPage(props);
  for (const text of ['Nutrition', own, 'Search']) {
    if (text === title) expect(screen.getByText(text)).toBeVisible();
    else expect(screen.queryByText(text)).toBeNull();
  }
  expect(screen.queryAllByLabelText('Halvora')).toHaveLength(props.withQRNLOGO && !props.headerCenterNode ? 1 : 0);
});

it.each([true, false])('the tab’s title leads to the tab (tabs below: %s)', async isAboveTabs => {
  renderPage({ navigationTabRef: 'NUTRITION' }, { isAboveTabs });
  await userEvent.press(screen.getByText('Nutrition'));
  expect(screen.getByText('The nutrition tab')).toBeVisible();
});

it.each<[Props, string]>([
  [{ navigationTabRef: 'NUTRITION', customTitle: own }, 'Recipe'],
  [{ navigationTabRef: 'MYSPACE' }, 'MySpace'],
])('%j on the route %s has no title to press', (props, name) => {
  renderPage(props, { name });
  expect(screen.queryByRole('button')).toBeNull();
});

it('shows a spinner in place of the content', () => {
  renderPage({ loading: true, customTitle: own, children: <Text>Content</Text> });
  expect(screen.getByTestId('activity-indicator')).toBeVisible();
  expect(screen.getByText(own)).toBeVisible();
  expect(screen.queryByText('Content')).toBeNull();
});
