import { useLingui } from '@lingui/react';
import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

type BottomSheetProps = ComponentProps<typeof Animated.View> & {
  /** Rests just below the parent until the owner's animated style moves it up. Otherwise it stays where it is put. */
  animated?: boolean;
  smallPadding?: boolean;
  /** Draws a backdrop over the parent, which calls it. */
  onPressBackdrop?: () => void;
};

export function BottomSheet({ animated = false, smallPadding = false, onPressBackdrop, ...props }: BottomSheetProps) {
  const { i18n } = useLingui();
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <Sheet {...props} $animated={animated} $smallPadding={smallPadding} $bottomInset={bottom} />
      {onPressBackdrop && (
        <Backdrop accessibilityLabel={i18n._('Close')} activeOpacity={0.9} onPress={onPressBackdrop} />
      )}
    </>
  );
}

const Sheet = styled(Animated.View)<{ $animated: boolean; $smallPadding: boolean; $bottomInset: number }>`
  ${({ $animated }) => ($animated ? 'position: absolute; top: 100%; width: 100%;' : '')}
  z-index: 4;
  padding: ${({ theme, $smallPadding }) =>
    $smallPadding ? `${theme.margins.x2}px ${theme.margins.x4}px` : `${theme.margins.x6}px`};
  padding-bottom: ${({ theme, $smallPadding, $bottomInset }) =>
    theme.margins[$smallPadding ? 'x4' : 'x6'] + $bottomInset}px;
  border-top-left-radius: ${({ theme }) => theme.borderRadius.medium}px;
  border-top-right-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.card};
  ${({ theme }) => getShadowStyle('bottomSheet', theme)}
`;

const Backdrop = styled(AppPressable)`
  position: absolute;
  inset: 0;
  z-index: 3;
  background-color: ${({ theme }) => theme.colors.background.components.BottomSheetBackdrop};
`;
