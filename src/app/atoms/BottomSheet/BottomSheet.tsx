import { useLingui } from '@lingui/react';
import { type ComponentProps, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import { useBottomSheetAnimation } from './useBottomSheetAnimation';

type CardProps = ComponentProps<typeof Animated.View> & { smallPadding?: boolean };

type BottomSheetProps = CardProps & {
  /**
   * Draws a backdrop over the parent, which calls it. An animated sheet calls it for the back button and a drag down
   * too; without it only the owner closes the sheet.
   */
  onPressBackdrop?: () => void;
  /** Slides in over the parent's bottom edge, and out again. Otherwise the sheet stays where it is put. */
  animated?: boolean;
  /** Of an animated sheet, which its owner leaves mounted. Its content is mounted only while it can be seen. */
  isOpened?: boolean;
  /** The animated sheet has slid out. */
  onClosed?: () => void;
};

export function BottomSheet({ animated = false, isOpened = true, onClosed, ...props }: BottomSheetProps) {
  const [isDrawn, setIsDrawn] = useState(false);
  if (isOpened && !isDrawn) setIsDrawn(true);

  function close() {
    setIsDrawn(false);
    onClosed?.();
  }

  if (!animated) return <StaticSheet {...props} />;
  return isDrawn && <SlidingSheet {...props} isOpened={isOpened} onClosed={close} />;
}

type SheetProps = CardProps & Pick<BottomSheetProps, 'onPressBackdrop'>;

const StaticSheet = ({ onPressBackdrop, ...props }: SheetProps) => (
  <>
    <Card {...props} />
    {onPressBackdrop && <Backdrop onPress={onPressBackdrop} />}
  </>
);

function SlidingSheet({
  isOpened,
  onClosed,
  onPressBackdrop,
  style,
  ...props
}: SheetProps & { isOpened: boolean; onClosed: () => void }) {
  const { containerAnimatedStyle, backdropAnimatedStyle, dragGesture } = useBottomSheetAnimation({
    isBottomSheetOpened: isOpened,
    onBottomSheetClosed: onClosed,
    onDragDown: onPressBackdrop,
  });
  const area = (
    <Area pointerEvents={isOpened ? 'box-none' : 'none'} accessibilityViewIsModal={!!onPressBackdrop}>
      <GestureDetector gesture={dragGesture}>
        <Card {...props} style={[{ position: 'absolute', bottom: 0, width: '100%' }, containerAnimatedStyle, style]} />
      </GestureDetector>
      {onPressBackdrop && (
        <Animated.View style={[StyleSheet.absoluteFill, backdropAnimatedStyle]}>
          <Backdrop onPress={onPressBackdrop} />
        </Animated.View>
      )}
    </Area>
  );
  // Only iOS keeps its screen reader in a part of the page, and there a dialog opened from the sheet would wait for it.
  if (!onPressBackdrop || Platform.OS === 'ios') return area;
  return <ModalWindow onRequestClose={onPressBackdrop}>{area}</ModalWindow>;
}

function Card({ smallPadding = false, ...props }: CardProps) {
  const { bottom } = useSafeAreaInsets();
  return <RoundedCard {...props} $smallPadding={smallPadding} $bottomInset={bottom} />;
}

function Backdrop({ onPress }: { onPress: () => void }) {
  const { i18n } = useLingui();
  return <Veil accessibilityLabel={i18n._('Close')} activeOpacity={0.9} onPress={onPress} />;
}

/** Hides the sheet below the parent's edge. Android draws what is raised highest last, such as the page's cards. */
const Area = styled.View`
  position: absolute;
  inset: 0;
  z-index: 4;
  elevation: ${({ theme }) => theme.boxShadows.bottomSheet.android_elevation};
  overflow: hidden;
`;

const RoundedCard = styled(Animated.View)<{ $smallPadding: boolean; $bottomInset: number }>`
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

const Veil = styled(AppPressable)`
  position: absolute;
  inset: 0;
  z-index: 3;
  background-color: ${({ theme }) => theme.colors.background.components.BottomSheetBackdrop};
`;
