/*
 * Works out the width of one tab from the window's width, the number of tabs and how many may be
 * fully visible on this device, then leaves the drawing to HeaderTabBar.
 */
import { useWindowDimensions } from 'react-native';
import { useTheme } from 'styled-components/native';
import { getMaxFullyVisibleTabs, getTabWidth } from '~/app/atoms/TabBar/tabWidths';
import { HeaderTabBar } from '~/app/atoms/TabView/HeaderTabBar';
import type { TabViewBarProps } from '~/app/atoms/TabView/TabView';
import type { AppTheme } from '~/core/theme/createTheme';
import { device } from '~/platform/device';

/**
 * SimpleTabBar exports a function of the same name that returns `x12`, so import the one that
 * belongs to the bar on display.
 */
export const getSimpleTabBarHeight = ({ margins }: AppTheme) => margins.x13;

/** A tab view's bar for any number of tabs: the row scrolls when they don't all fit. */
export function ScrollableSimpleTabBar({ totalTabBarItem, ...props }: TabViewBarProps & { totalTabBarItem: number }) {
  const theme = useTheme();
  const { width } = useWindowDimensions();
  // Is both subtracted from the row and handed to the bar, and the two must agree: with a margin
  // of 8, a window of 390 px leaves a row of 374 px.
  const marginHorizontal = theme.margins.x2;
  return (
    <HeaderTabBar
      {...props}
      tabWidth={getTabWidth({
        rowWidth: width - 2 * marginHorizontal,
        tabCount: totalTabBarItem,
        maxFullyVisibleTabs: getMaxFullyVisibleTabs(device.isTablet),
      })}
      tabHeight={getSimpleTabBarHeight(theme)}
      marginHorizontal={marginHorizontal}
      font="button_M"
    />
  );
}
