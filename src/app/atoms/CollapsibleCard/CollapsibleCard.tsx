import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { AppPressable, type AppPressableProps } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Collapsible } from '~/app/atoms/Collapsible/Collapsible';
import { ToggableArrowIcon } from '~/app/atoms/icons/interfaceIcons';

type CollapsibleCardProps = Pick<AppPressableProps, 'hitSlop' | 'testID'> & {
  children: ReactNode;
  collapsed: boolean;
  toggleCollapse: () => void;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  color?: string;
};

/** A title with an arrow that turns over, above what it opens. */
export function CollapsibleCard({
  children,
  collapsed,
  toggleCollapse,
  title,
  titleStyle,
  style,
  color,
  ...pressableProps
}: CollapsibleCardProps) {
  const { i18n } = useLingui();
  const arrowStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(collapsed ? '180deg' : '0deg', { duration: 200 }) }],
  }));
  return (
    <View style={style}>
      <Header {...pressableProps} aria-expanded={!collapsed} onPress={toggleCollapse}>
        <Title $color={color} style={titleStyle}>
          {title ?? i18n._('Informations')}
        </Title>
        <Animated.View style={arrowStyle}>
          <ToggableArrowIcon color={color} />
        </Animated.View>
      </Header>
      <Collapsible collapsed={collapsed}>{children}</Collapsible>
    </View>
  );
}

const Header = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  padding: ${({ theme }) => theme.margins.x2}px 0;
`;

const Title = styled(AppText)<{ $color?: string }>`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
  ${({ $color }) => ($color ? `color: ${$color};` : '')}
`;
