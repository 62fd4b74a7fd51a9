import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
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

const Bottom = styled(KeyboardAvoidingView)`
  position: absolute;
  right: 0;
  bottom: 0;
  left: 0;
`;

const Card = styled.View`
  ${device.isTablet ? 'align-self: center; width: 500px; max-width: 100%;' : ''}
  padding: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.dimmer}B3;
`;
