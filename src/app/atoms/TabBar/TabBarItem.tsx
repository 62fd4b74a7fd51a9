import { type ReactNode, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { interpolate, type SharedValue, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AnimatedAppText } from '~/app/atoms/AppText/AppText';

type TabBarItemProps = {
  route: { key: string; title: string };
  tabWidth: number;
  onPress: () => void;
  horizontalScrolling: SharedValue<number>;
  index: number;
  icon?: ReactNode;
};

export function TabBarItem({ route, tabWidth, onPress, horizontalScrolling, index, icon }: TabBarItemProps) {
  const { width } = useWindowDimensions();
  const [isSelected, setIsSelected] = useState(false);

  useAnimatedReaction(
    () => Math.round(horizontalScrolling.value / width) === index,
    (isNearest, wasNearest) => {
      if (isNearest !== !!wasNearest) scheduleOnRN(setIsSelected, isNearest);
    },
  );

  const range = [(index - 1) * width, index * width, (index + 1) * width];
  const activeStyle = useAnimatedStyle(() => ({
    opacity: interpolate(horizontalScrolling.value, range, [0, 1, 0], 'clamp'),
  }));
  const inactiveStyle = useAnimatedStyle(() => ({
    opacity: interpolate(horizontalScrolling.value, range, [1, 0, 1], 'clamp'),
  }));

  return (
    <Item
      accessibilityRole="tab"
      accessibilityLabel={route.title}
      aria-selected={isSelected}
      onPress={onPress}
      style={{ width: tabWidth }}
    >
      {icon}
      <TitleHolder>
        <ActiveTitle numberOfLines={1} allowFontScaling={false} style={activeStyle}>
          {route.title}
        </ActiveTitle>
        <InactiveTitle numberOfLines={1} allowFontScaling={false} style={inactiveStyle}>
          {route.title}
        </InactiveTitle>
      </TitleHolder>
    </Item>
  );
}

/** A scrolling row cuts off the focus ring that a browser draws around a tab. */
const Item = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  height: ${({ theme }) => theme.margins.x10}px;
  outline-offset: -3px;
`;

const TitleHolder = styled.View`
  flex-shrink: 1;
`;

const ActiveTitle = styled(AnimatedAppText)`
  ${({ theme }) => theme.fonts.button_M.css}
  color: ${({ theme }) => theme.colors.text.tabBarLabelInPage};
  text-transform: capitalize;
`;

const InactiveTitle = styled(ActiveTitle)`
  position: absolute;
  top: 0;
  left: 0;
  color: ${({ theme }) => theme.colors.text.tabBarLabelInactiveInPage};
`;
