import { useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import Animated, { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AnimatedAppText } from '~/app/atoms/AppText/AppText';
import { horizontalTabs } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import { getTabIndicatorStyle } from '~/app/atoms/TabBar/getTabIndicatorStyle';
import type { TabRoute, TabViewBarProps } from './TabView';

type HeaderTabBarProps = TabViewBarProps & {
  tabWidth: number;
  tabHeight: number;
  marginHorizontal: number;
  font: 'title_M' | 'button_M';
  /** Followed by the tab's key, names it for tests. */
  testIDPrefix?: string;
};

/** The row of tabs that both bars under a header are made of. It scrolls when it is wider than the window. */
export function HeaderTabBar({
  navigationState: { index: openIndex, routes },
  position,
  jumpTo,
  tabWidth,
  tabHeight,
  marginHorizontal,
  font,
  testIDPrefix,
}: HeaderTabBarProps) {
  const row = useRef<ScrollView>(null);
  // From the tab before the open one on, so that no label is cut at the row's start.
  useEffect(() => {
    row.current?.scrollTo({ x: (openIndex - 1) * tabWidth });
  }, [openIndex, tabWidth]);

  const indicatorStyle = useAnimatedStyle(() => ({ transform: [{ translateX: position.value * tabWidth }] }));

  return (
    <Surface>
      <ScrollView
        ref={row}
        {...horizontalTabs}
        bounces={false}
        contentContainerStyle={{ paddingHorizontal: marginHorizontal }}
      >
        {routes.map((route, index) => (
          <Tab
            key={route.key}
            accessibilityRole="tab"
            aria-selected={index === openIndex}
            testID={testIDPrefix && testIDPrefix + route.key}
            onPress={() => jumpTo(route.key)}
            style={{ width: tabWidth, height: tabHeight }}
          >
            <TabLabel title={route.title} index={index} position={position} font={font} />
          </Tab>
        ))}
        <Indicator style={[{ width: tabWidth, left: marginHorizontal }, indicatorStyle]} />
      </ScrollView>
    </Surface>
  );
}

type TabLabelProps = Pick<TabRoute, 'title'> &
  Pick<HeaderTabBarProps, 'font'> & { index: number; position: SharedValue<number> };

function TabLabel({ title, index, position, font }: TabLabelProps) {
  const { tabBarLabelInHeader: active, tabBarLabelInactiveInHeader: inactive } = useTheme().colors.text;
  const colorStyle = useAnimatedStyle(() => ({
    color: interpolateColor(position.value, [index - 1, index, index + 1], [inactive, active, inactive]),
  }));
  if (typeof title !== 'string') return title;
  return (
    <Label numberOfLines={1} allowFontScaling={false} $font={font} style={colorStyle}>
      {title}
    </Label>
  );
}

const Surface = styled.View`
  z-index: 1;
  background-color: ${({ theme }) => theme.colors.background.tabBarInHeader};
  ${({ theme }) => getShadowStyle('delimiter', theme)}
`;

/** A scrolling row cuts off the focus ring that a browser draws around a tab. */
const Tab = styled(AppPressable)`
  align-items: center;
  justify-content: center;
  outline-offset: -3px;
`;

const Label = styled(AnimatedAppText)<{ $font: HeaderTabBarProps['font'] }>`
  ${({ theme, $font }) => theme.fonts[$font].css}
  background-color: transparent;
`;

const Indicator = styled(Animated.View)`
  ${getTabIndicatorStyle('inHeader')}
  position: absolute;
  bottom: 0;
`;
