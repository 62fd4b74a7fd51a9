import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { SimpleTabBar } from '~/app/atoms/SimpleTabBar/SimpleTabBar';
import { renderInKit } from '~/test/renderInKit';
import { TabView } from './TabView';

const routes = ['one', 'two', 'three'].map(key => ({ key, title: `Tab ${key}` }));
const onIndexChange = jest.fn();

function Tabs() {
  const [index, setIndex] = useState(0);
  return (
    <TabView
      navigationState={{ index, routes }}
      onIndexChange={next => {
        onIndexChange(next);
        setIndex(next);
      }}
      renderScene={({ route }) => <Text>{`Page ${route.key}`}</Text>}
      renderTabBar={props => <SimpleTabBar {...props} />}
    />
  );
}

it('builds a page when its tab is pressed or swiped to, and tells the owner once', async () => {
  renderInKit(<Tabs />);
  expect(screen.getByText('Page one')).toBeVisible();
  expect(screen.queryByText('Page two', { includeHiddenElements: true })).toBeNull();

  await userEvent.press(screen.getByTestId('simple_tab_bar.three'));
  expect(screen.getByText('Page three')).toBeVisible();
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Tab three');

  fireEvent(screen.getByText('Page three'), 'momentumScrollEnd', {
    nativeEvent: { contentOffset: { x: 750 }, layoutMeasurement: { width: 750 } },
  });
  expect(screen.getByText('Page two')).toBeVisible();
  expect(onIndexChange.mock.calls).toEqual([[2], [1]]);
});

it('builds the neighbour as soon as a swipe shows it, and settles where a finger lifts on its very edge', async () => {
  renderInKit(<Tabs />);
  const swipe = async (event: string, x: number) => {
    const nativeEvent = { contentOffset: { x }, targetContentOffset: { x: 750 }, layoutMeasurement: { width: 750 } };
    await act(async () => {
      fireEvent(screen.getByText('Page one', { includeHiddenElements: true }), event, { nativeEvent });
      await new Promise(requestAnimationFrame);
    });
  };
  await swipe('scroll', 0);
  await swipe('scroll', 20);
  expect(screen.getByText('Page two', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.queryByText('Page three', { includeHiddenElements: true })).toBeNull();

  await swipe('scrollEndDrag', 700);
  expect(screen.getByText('Page one')).toBeVisible();
  await swipe('scrollEndDrag', 750);
  expect(screen.getByText('Page two')).toBeVisible();
});
