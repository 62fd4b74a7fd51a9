import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { HeaderHeightProvider } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import { renderInKit } from '~/test/renderInKit';
import { TabBar } from './TabBar';
import { getSettledIndex, TabBarContent } from './TabBarContent';
import { TabBarProvider } from './TabBarProvider';
import { getTabWidth } from './tabWidths';

it.each([
  ['at rest on a page', 780, 2],
  ['a fraction of a pixel short', 779.9, 1],
  ['off by the noise of single precision', 780 - 1e-3, 2],
  ['pulled beyond the first page', -20, 0],
  ['pulled beyond the last page', 1600, 3],
])('a swipe %s', (_, offset, index) => {
  expect(getSettledIndex(offset, 390, 4)).toBe(index);
});

it.each([
  ['all fit', 4, true, 92.5],
  ['some wait beyond the edge', 5, true, 100],
  ['squeezed into the row', 5, false, 74],
])('tab width when %s', (_, tabCount, isScrollable, width) => {
  expect(getTabWidth({ rowWidth: 370, tabCount, maxFullyVisibleTabs: 4 }, isScrollable)).toBeCloseTo(width);
});

const tabs = ['about', 'steps'].map(key => ({ key, title: key }));

function RecipeTabs() {
  const [index, setIndex] = useState(0);
  const horizontalScrolling = useSharedValue(0);
  const shared = { tabs, horizontalScrolling, setRouteKeyIndex: setIndex };
  return (
    <HeaderHeightProvider headerHeight={100}>
      <TabBarProvider>
        <TabBar {...shared} marginHorizontal={16} />
        <TabBarContent
          {...shared}
          currentRouteIndex={index}
          tabBarHeight={40}
          renderScene={({ route }) => <Text>{`Page ${route.key}`}</Text>}
        />
      </TabBarProvider>
    </HeaderHeightProvider>
  );
}

it('opens the page of the pressed tab, and the page that a swipe has come to', async () => {
  renderInKit(<RecipeTabs />);
  await userEvent.press(screen.getByRole('tab', { name: 'steps' }));
  expect(screen.getByText('Page steps')).toBeVisible();
  expect(screen.queryByText('Page about')).toBeNull();

  fireEvent(screen.getByText('Page steps'), 'momentumScrollEnd', {
    nativeEvent: { contentOffset: { x: 0 }, layoutMeasurement: { width: 750 } },
  });
  expect(screen.getByText('Page about')).toBeVisible();
});
