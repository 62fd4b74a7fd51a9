import { useLingui } from '@lingui/react';
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { withAlpha } from '~/app/atoms/color/withAlpha';
import { getIconButtonShadowType } from '~/app/atoms/IconButton/iconButtonSizes';
import { OutsidePressable } from '~/app/atoms/Modal/Dimmer';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import { useBackHandler } from '~/core/hooks/useBackHandler';
import { AnimatedActionButton } from './AnimatedActionButton';
import { AnimatedAddCloseIcon } from './AnimatedAddCloseIcon';
import { BUTTON_SIZE, getFloatingButtonBottomSpace } from './sizes';
import { useAnimatedProgression } from './useAnimatedProgression';

type FloatingActionButtonProps = {
  /** From the bottom up. */
  actions: readonly { label: string; icon: ReactNode; onPress: () => void }[];
  isOpen: boolean;
  setIsOpen: (update: (isOpen: boolean) => boolean) => void;
};

/** The last child of a page's content, which it covers: closed, it lets touches through. */
export function FloatingActionButton({ actions, isOpen, setIsOpen }: FloatingActionButtonProps) {
  const { i18n } = useLingui();
  const { hitSlops } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { containerAnimatedStyle, buttonAnimatedStyle } = useFloatingActionButtonAnimation(isOpen);
  const isFocused = useIsFocused();
  const toggle = () => setIsOpen(wasOpen => !wasOpen);
  useBackHandler(() => {
    if (!isOpen || !isFocused) return false;
    toggle();
    return true;
  });

  return (
    <Overlay style={containerAnimatedStyle} pointerEvents={isOpen ? 'auto' : 'box-none'}>
      {isOpen && <OutsidePressable onPress={toggle} />}
      <MainButton style={buttonAnimatedStyle} $bottomInset={bottom} $isOpen={isOpen}>
        <MainPressable accessibilityLabel={i18n._('Add')} aria-expanded={isOpen} hitSlop={hitSlops.s3} onPress={toggle}>
          <AnimatedAddCloseIcon isOpen={isOpen} />
        </MainPressable>
      </MainButton>
      {actions.map(({ label, icon, onPress }, index) => (
        <AnimatedActionButton
          key={label}
          index={index}
          isOpen={isOpen}
          icon={icon}
          label={label}
          onPress={() => {
            toggle();
            onPress();
          }}
        />
      ))}
    </Overlay>
  );
}

function useFloatingActionButtonAnimation(isOpen: boolean) {
  const { colors } = useTheme();
  const { animatedIsOpen } = useAnimatedProgression(isOpen);
  const veils = [withAlpha(colors.deprecated_mono01, 0), withAlpha(colors.deprecated_mono01, 0.9)];
  const { IconButtonPrimary, IconButtonSecondary } = colors.background.components;

  const containerAnimatedStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(animatedIsOpen.value, [0, 1], veils),
  }));
  const buttonAnimatedStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(animatedIsOpen.value, [0, 1], [IconButtonPrimary, IconButtonSecondary]),
  }));
  return { containerAnimatedStyle, buttonAnimatedStyle };
}

const Overlay = styled(Animated.View)`
  position: absolute;
  inset: 0;
`;

/** Over the actions, which come after it for screen readers and the keyboard. */
const MainButton = styled(Animated.View)<{ $bottomInset: number; $isOpen: boolean }>`
  position: absolute;
  z-index: 1;
  right: ${({ theme }) => theme.margins.x4}px;
  bottom: ${({ theme, $bottomInset }) => $bottomInset + getFloatingButtonBottomSpace(theme)}px;
  width: ${BUTTON_SIZE}px;
  height: ${BUTTON_SIZE}px;
  border-radius: ${BUTTON_SIZE / 2}px;
  ${({ theme, $isOpen }) => getShadowStyle(getIconButtonShadowType($isOpen ? 'secondary' : 'primary'), theme)}
`;

const MainPressable = styled(AppPressable)`
  flex: 1;
  align-items: center;
  justify-content: center;
  border-radius: ${BUTTON_SIZE / 2}px;
`;
