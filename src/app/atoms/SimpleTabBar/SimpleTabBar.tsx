/*
 * Divides the window's width, less a margin on both sides, evenly among the routes and passes the
 * result to HeaderTabBar. More routes make narrower tabs, as there is no minimum width here.
 */
import { useWindowDimensions } from 'react-native';
import { useTheme } from 'styled-components/native';
import { HeaderTabBar } from '~/app/atoms/TabView/HeaderTabBar';
import type { TabViewBarProps } from '~/app/atoms/TabView/TabView';
import type { AppTheme } from '~/core/theme/createTheme';

export const getSimpleTabBarHeight = ({ margins }: AppTheme) => margins.x12;

/** A tab view's bar whose tabs share the width. */
export function SimpleTabBar(props: TabViewBarProps) {
  const theme = useTheme();
  const { width } = useWindowDimensions();
  // With a margin of 16, a window of 392 px and three routes, each tab is (392 - 32) / 3 = 120 px
  // wide.
  const marginHorizontal = theme.margins.x4;
  return (
    <HeaderTabBar
      {...props}
      tabWidth={(width - 2 * marginHorizontal) / props.navigationState.routes.length}
      tabHeight={getSimpleTabBarHeight(theme)}
      marginHorizontal={marginHorizontal}
      font="title_M"
      testIDPrefix="simple_tab_bar."
    />
  );
}
