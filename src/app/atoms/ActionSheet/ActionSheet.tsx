import { ScrollView } from 'react-native';
import Animated, { FadeIn, SlideInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { OutsidePressable } from '~/app/atoms/Modal/Dimmer';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import type { ActionSheetChoice, ActionSheetRequest } from './ActionSheetProvider';
import { SheetWindow } from './SheetWindow';

type ActionSheetProps = ActionSheetRequest & { close: () => void };

export function ActionSheet({ choices, onCancel, renderTitle, destructiveColor, close }: ActionSheetProps) {
  const { bottom } = useSafeAreaInsets();

  function cancel() {
    close();
    onCancel?.();
  }

  function choose({ onPress, isCancellation }: ActionSheetChoice) {
    close();
    onPress?.();
    if (isCancellation) onCancel?.();
  }

  return (
    <SheetWindow onRequestClose={cancel}>
      <Backdrop entering={FadeIn.duration(200)}>
        <OutsidePressable onPress={cancel} />
      </Backdrop>
      <Sheet entering={SlideInDown.duration(200)} $bottomInset={bottom}>
        <ScrollView bounces={false}>
          {renderTitle?.()}
          {choices.map((choice, index) => (
            // The rows of an open sheet never change.
            // biome-ignore lint/suspicious/noArrayIndexKey: two rows may have the same label
            <Row key={index} onPress={() => choose(choice)}>
              {choice.icon}
              <Label
                $isStrong={choice.isCancellation}
                $color={choice.isDestructive ? destructiveColor : undefined}
                $isDestructive={choice.isDestructive}
              >
                {choice.label}
              </Label>
            </Row>
          ))}
        </ScrollView>
      </Sheet>
    </SheetWindow>
  );
}

const Backdrop = styled(Animated.View)`
  position: absolute;
  inset: 0;
  background-color: ${({ theme }) => theme.colors.background.components.BottomSheetBackdrop};
`;

const Sheet = styled(Animated.View)<{ $bottomInset: number }>`
  position: absolute;
  bottom: 0;
  align-self: center;
  width: 100%;
  max-width: 560px;
  max-height: 80%;
  padding: ${({ theme }) => theme.margins.x3}px ${({ theme }) => theme.margins.x2}px;
  padding-bottom: ${({ theme, $bottomInset }) => theme.margins.x3 + $bottomInset}px;
  border-top-left-radius: ${({ theme }) => theme.borderRadius.medium}px;
  border-top-right-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.modal};
  ${({ theme }) => getShadowStyle('bottomSheet', theme)}
`;

const Row = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  min-height: ${({ theme }) => theme.margins.x12}px;
  padding: ${({ theme }) => theme.margins.x2}px ${({ theme }) => theme.margins.x4}px;
`;

const Label = styled(AppText)<{ $isStrong?: boolean; $isDestructive?: boolean; $color?: string }>`
  flex: 1;
  ${({ theme, $isStrong }) => ($isStrong ? theme.fonts.title_L : theme.fonts.body_L).css}
  color: ${({ theme, $isDestructive, $color }) =>
    $isDestructive ? ($color ?? theme.colors.text.error) : theme.colors.text.modal};
`;
