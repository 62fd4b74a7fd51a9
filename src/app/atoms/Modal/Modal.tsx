import type { ReactNode } from 'react';
import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { device } from '~/platform/device';
import { Dimmer, OutsidePressable } from './Dimmer';
import { ModalWindow } from './ModalWindow';
import type { ModalWindowProps } from './ModalWindowProps';
import { useModalIOSVisibleWorkaround } from './useModalIOSVisibleWorkaround';
import { MODAL_MAX_WIDTH } from './useModalWidth';

export type ModalProps = Omit<ModalWindowProps, 'visible' | 'onRequestClose' | 'children'> & {
  visible: boolean;
  /** Without it the user can't close the dialog. */
  onRequestClose?: () => void;
  /** Of the area that holds the content. */
  containerStyle?: StyleProp<ViewStyle>;
  dimmerColor?: string;
  dimmerOpacity?: number;
  disableScrollView?: boolean;
  children: ReactNode;
};

/** The base of dialogs: content in the middle of the screen, which closes on a press outside. */
export function Modal({
  visible,
  onRequestClose,
  containerStyle,
  dimmerColor,
  dimmerOpacity,
  disableScrollView = false,
  children,
  ...windowProps
}: ModalProps) {
  const isVisible = useModalIOSVisibleWorkaround(visible);
  const { top } = useSafeAreaInsets();
  const isWide = useWindowDimensions().width > MODAL_MAX_WIDTH && device.isTablet;
  const content = (
    <>
      <OutsidePressable onPress={onRequestClose} />
      {children}
    </>
  );
  return (
    <ModalWindow {...windowProps} visible={isVisible} onRequestClose={onRequestClose}>
      <Dimmer color={dimmerColor} opacity={dimmerOpacity} onPress={onRequestClose} />
      {disableScrollView ? (
        <PlainArea style={containerStyle} $isWide={isWide}>
          {content}
        </PlainArea>
      ) : (
        <ScrollingArea style={containerStyle} $isWide={isWide} $topInset={top}>
          {content}
        </ScrollingArea>
      )}
    </ModalWindow>
  );
}

const PlainArea = styled.View<{ $isWide: boolean }>`
  flex-grow: 1;
  align-self: center;
  justify-content: center;
  ${({ $isWide }) => ($isWide ? `max-width: ${MODAL_MAX_WIDTH}px;` : '')}
`;

/** Content as high as the window begins below the status bar, where its close button can be pressed. */
const ScrollingArea = styled.ScrollView.attrs<{ $topInset: number }>(({ $topInset, theme }) => ({
  contentContainerStyle: { flexGrow: 1, justifyContent: 'center', paddingVertical: $topInset + theme.margins.x4 },
  keyboardShouldPersistTaps: 'handled',
}))<{ $isWide: boolean }>`
  align-self: center;
  ${({ $isWide }) => ($isWide ? `max-width: ${MODAL_MAX_WIDTH}px;` : '')}
`;
