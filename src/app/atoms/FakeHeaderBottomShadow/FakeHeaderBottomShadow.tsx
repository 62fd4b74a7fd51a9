import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import styled from 'styled-components/native';
import { useHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';

export const FAKE_DELIMITER_BOTTOM_SHADOW_HEIGHT = 8;

type FakeHeaderBottomShadowProps = {
  style?: ComponentProps<typeof Animated.View>['style'];
  /** What stands between the header and the shadow, such as a tab bar, in px. */
  topOffset?: number;
};

/** The header's shadow over the content that scrolls under it. */
export function FakeHeaderBottomShadow({ style, topOffset = 0 }: FakeHeaderBottomShadowProps) {
  const { headerHeight } = useHeaderHeight();
  return <AnimatedShadow style={[{ top: headerHeight + topOffset }, style]} />;
}

/** The same shadow at the foot of its parent. */
export const StaticFakeHeaderBottomShadow = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Shadow style={[{ bottom: -FAKE_DELIMITER_BOTTOM_SHADOW_HEIGHT }, style]} />
);

const Shadow = styled(LinearGradient).attrs(({ theme }) => ({
  colors: [theme.colors.background.components.HeaderBottomShadow, 'rgba(0, 0, 0, 0.0)'],
  pointerEvents: 'none',
}))`
  position: absolute;
  left: 0;
  right: 0;
  height: ${FAKE_DELIMITER_BOTTOM_SHADOW_HEIGHT}px;
`;

const AnimatedShadow = Animated.createAnimatedComponent(Shadow);
