import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { BUTTON_SIZE, SMALL_BUTTON_SIZE } from './sizes';
import { useAnimatedProgression } from './useAnimatedProgression';

type AnimatedActionButtonProps = {
  index: number;
  isOpen: boolean;
  icon: ReactNode;
  label: string;
  onPress: () => void;
};

/** Hidden behind the main button while closed. */
export function AnimatedActionButton({ index, isOpen, icon, label, onPress }: AnimatedActionButtonProps) {
  const { hitSlops } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { actionButtonAnimatedStyle, actionLabelAnimatedStyle } = useActionButtonAnimation(index, isOpen);
  const tabIndex = isOpen ? 0 : -1;
  return (
    <Row
      style={actionButtonAnimatedStyle}
      pointerEvents={isOpen ? 'box-none' : 'none'}
      aria-hidden={!isOpen}
      $bottomInset={bottom}
    >
      <Animated.View style={[{ flexShrink: 1 }, actionLabelAnimatedStyle]}>
        <LabelPressable hitSlop={hitSlops.s3} tabIndex={tabIndex} onPress={onPress}>
          <Label>{label}</Label>
        </LabelPressable>
      </Animated.View>
      {/* Does what the label does, which is enough for screen readers and the keyboard. */}
      <IconButton accessibilityLabel={label} aria-hidden tabIndex={-1} onPress={onPress}>
        {icon}
      </IconButton>
    </Row>
  );
}

function useActionButtonAnimation(index: number, isOpen: boolean) {
  const { margins } = useTheme();
  const { animatedIsOpen } = useAnimatedProgression(isOpen);
  const distance = (index + 1) * margins.x14 + margins.x2;

  const actionButtonAnimatedStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -distance * animatedIsOpen.value }],
  }));
  const actionLabelAnimatedStyle = useAnimatedStyle(() => ({ opacity: animatedIsOpen.value }));
  return { actionButtonAnimatedStyle, actionLabelAnimatedStyle };
}

/** Centres the small button on the main one. */
const INDENT = (BUTTON_SIZE - SMALL_BUTTON_SIZE) / 2;

const Row = styled(Animated.View)<{ $bottomInset: number }>`
  position: absolute;
  left: ${({ theme }) => theme.margins.x4}px;
  right: ${({ theme }) => theme.margins.x4 + INDENT}px;
  bottom: ${({ theme, $bottomInset }) => $bottomInset + theme.margins.x4 + INDENT}px;
  flex-direction: row;
  align-items: center;
  justify-content: flex-end;
`;

const LabelPressable = styled(AppPressable)`
  margin-right: ${({ theme }) => theme.margins.x4}px;
`;

const Label = styled(AppText).attrs({ numberOfLines: 1, ellipsizeMode: 'clip' })`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme }) => theme.colors.text.overPage};
`;
