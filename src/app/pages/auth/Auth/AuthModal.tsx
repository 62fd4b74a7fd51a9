import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useWindowDimensions, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { KeyboardAvoidingView } from '~/app/atoms/KeyboardAvoidingView/KeyboardAvoidingView';
import { useKeyboardHeight } from '~/core/hooks/useKeyboardHeight';
import { device } from '~/platform/device';

type AuthModalProps = { children: ReactNode; onLayout?: ViewProps['onLayout'] };

/** The card at the bottom of the auth page. It goes while another page is on top, and makes way for the keyboard. */
export function AuthModal({ children, onLayout }: AuthModalProps) {
  const isFocused = useIsFocused();
  const { margins } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const keyboardHeight = useKeyboardHeight();
  const maxHeight = useDerivedValue(
    () => withTiming(windowHeight - (isFocused ? keyboardHeight : 0), { duration: 300 }),
    [windowHeight, keyboardHeight, isFocused],
  );
  const scrollViewStyle = useAnimatedStyle(() => ({ maxHeight: maxHeight.value }));

  if (!isFocused) return null;
  return (
    <Bottom pointerEvents="box-none">
      <Animated.ScrollView
        style={scrollViewStyle}
        contentContainerStyle={{
          paddingTop: top + margins.x2,
          paddingHorizontal: margins.x2,
          paddingBottom: bottom + margins.x2,
        }}
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        contentInsetAdjustmentBehavior="never"
      >
        <Card onLayout={onLayout}>{children}</Card>
      </Animated.ScrollView>
    </Bottom>
  );
}

/** Its height glides to that of what it holds. */
function Card({ children, onLayout }: AuthModalProps) {
  const [contentHeight, setContentHeight] = useState(0);
  const heightStyle = useAnimatedStyle(() =>
    contentHeight === 0 ? {} : { height: withTiming(contentHeight, { duration: 300 }) },
  );
  return (
    <Ground style={heightStyle}>
      <Content
        onLayout={event => {
          const { height } = event.nativeEvent.layout;
          // Rounded to the screen's pixels, it changes a little as the card moves, which would begin the glide anew.
          setContentHeight(last => (Math.abs(height - last) > 1 ? height : last));
          onLayout?.(event);
        }}
      >
        {children}
      </Content>
    </Ground>
  );
}

const Bottom = styled(KeyboardAvoidingView)`
  position: absolute;
  right: 0;
  bottom: 0;
  left: 0;
`;

const Ground = styled(Animated.View)`
  ${device.isTablet ? 'align-self: center; width: 500px; max-width: 100%;' : ''}
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.dimmer}B3;
`;

const Content = styled.View`
  padding: ${({ theme }) => theme.margins.x4}px;
`;
