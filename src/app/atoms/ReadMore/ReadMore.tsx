import { useLingui } from '@lingui/react';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { Collapsible } from '~/app/atoms/Collapsible/Collapsible';

type ReadMoreProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Of the shortened content, in px. */
  maxHeight?: number;
};

/** Shortens long content, until the user opens it. */
export function ReadMore({ children, style, maxHeight = 100 }: ReadMoreProps) {
  const { i18n } = useLingui();
  const [isCollapsed, setIsCollapsed] = useState(true);
  // The first height decides for good: content that grows later stays whole.
  const [isLong, setIsLong] = useState<boolean>();

  function toggle() {
    if (isCollapsed) analytics.logClickReadMore();
    setIsCollapsed(!isCollapsed);
  }

  return (
    // Screen readers and the keyboard have the button.
    <AppPressable
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      activeOpacity={0.9}
      disabled={!isLong}
      onPress={toggle}
      style={style}
    >
      <Collapsible
        collapsed={isCollapsed && isLong !== false}
        collapsedHeight={maxHeight}
        onContentHeight={height => setIsLong(current => current ?? height > maxHeight)}
      >
        {children}
      </Collapsible>
      {isLong && isCollapsed && (
        <Fade entering={FadeIn.duration(100)}>
          <Gradient />
        </Fade>
      )}
      {isLong && (
        <Button
          $isOverFade={isCollapsed}
          buttonSize="SMALL"
          variant="secondary"
          title={isCollapsed ? i18n._('Show') : i18n._('Hide')}
          aria-expanded={!isCollapsed}
          onPress={toggle}
        />
      )}
    </AppPressable>
  );
}

const Fade = styled(Animated.View).attrs({ pointerEvents: 'none' })`
  position: absolute;
  inset: 0;
`;

const Gradient = styled(LinearGradient).attrs(({ theme: { colors } }) => ({
  colors: [colors.background.components.ReadMoreTransparentGradient, colors.background.page],
  locations: [0.2, 0.8],
}))`
  flex: 1;
`;

const Button = styled(AppButton)<{ $isOverFade: boolean }>`
  margin-top: ${({ theme, $isOverFade }) => ($isOverFade ? -theme.margins.x4 : theme.margins.x4)}px;
`;
