import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { KeyboardAvoidingView } from '~/app/atoms/KeyboardAvoidingView/KeyboardAvoidingView';
import { Dimmer } from '~/app/atoms/Modal/Dimmer';
import { ModalCloseButton } from '~/app/atoms/Modal/ModalCloseButton';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';
import { useModalIOSVisibleWorkaround } from '~/app/atoms/Modal/useModalIOSVisibleWorkaround';
import { device } from '~/platform/device';
import { AutoFocusTextInputInModalProvider, useAutoFocusTextInputInModal } from './AutoFocusTextInputInModalProvider';
import { getModalPadding } from './getModalPadding';

type ModalWithKeyboardProps = {
  isVisible: boolean;
  onClose: () => void;
  title: string;
  /** Tells apart what shows one after the other in the same open window. */
  contentKey?: string;
  /** A short text after the title. */
  sidetitle?: string;
  disableAutoFocus?: boolean;
  /** Keeps the card from moving up with the keyboard. */
  disableAvoidingView?: boolean;
  /** Touches do nothing, neither on the card nor beside it. */
  ignoresTouches?: boolean;
  /** A touch has started anywhere on the card. */
  onPressInContainer?: () => void;
  /** Lets the children reach the card's edges. */
  withoutChildrenPadding?: boolean;
  children?: ReactNode;
};

/** A dialog that stays above the keyboard and focuses its `ModalAutoFocusTextInput` when it opens. */
export const ModalWithKeyboard = (props: ModalWithKeyboardProps) => (
  <AutoFocusTextInputInModalProvider>
    <KeyboardDialog {...props} />
  </AutoFocusTextInputInModalProvider>
);

function KeyboardDialog({
  isVisible,
  onClose,
  title,
  contentKey,
  sidetitle,
  disableAutoFocus = false,
  disableAvoidingView = false,
  ignoresTouches = false,
  onPressInContainer,
  withoutChildrenPadding = false,
  children,
}: ModalWithKeyboardProps) {
  const { focusTextInput } = useAutoFocusTextInputInModal();
  const { top } = useSafeAreaInsets();

  /** Hears of every touch on the card and leaves it to the element that was touched. */
  function hearTouchStart() {
    // Browsers let touches through to what is disabled, whatever surrounds it.
    if (!ignoresTouches) onPressInContainer?.();
    return false;
  }

  return (
    <ModalWindow
      aria-label={title}
      visible={useModalIOSVisibleWorkaround(isVisible)}
      onRequestClose={onClose}
      onShow={disableAutoFocus ? undefined : focusTextInput}
    >
      <KeyboardAvoidingView style={{ flex: 1 }} enabled={!disableAvoidingView}>
        {/* A native view that came only with 'none' would take the content over, and the keyboard would go. */}
        <Centre key={contentKey} collapsable={false} pointerEvents={ignoresTouches ? 'none' : 'auto'}>
          <Dimmer onPress={onClose} />
          <Card $topInset={top} onStartShouldSetResponderCapture={hearTouchStart}>
            <Header $hasMargin={withoutChildrenPadding}>
              <Titles>
                <Title accessibilityRole="header">{title}</Title>
                {!!sidetitle && <SideTitle>{sidetitle}</SideTitle>}
              </Titles>
              <ModalCloseButton onPress={onClose} />
            </Header>
            <Content $hasPadding={!withoutChildrenPadding}>{children}</Content>
          </Card>
        </Centre>
      </KeyboardAvoidingView>
    </ModalWindow>
  );
}

const Centre = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Card = styled.View<{ $topInset: number }>`
  width: 100%;
  ${device.isTablet ? 'max-width: 400px;' : ''}
  flex-shrink: 1;
  margin: ${({ $topInset }) => $topInset}px 0;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.modal};
`;

const Header = styled.View<{ $hasMargin: boolean }>`
  flex-direction: row;
  align-items: flex-start;
  margin: ${({ theme }) => getModalPadding(theme)}px;
  ${({ $hasMargin }) => ($hasMargin ? '' : 'margin-bottom: 0;')}
`;

/** Scrolls where large texts and the keyboard leave too little room. */
const Content = styled.ScrollView.attrs<{ $hasPadding: boolean }>(({ theme, $hasPadding }) => ({
  alwaysBounceVertical: false,
  keyboardShouldPersistTaps: 'always',
  contentContainerStyle: $hasPadding && { padding: getModalPadding(theme), paddingTop: 0 },
}))`
  flex-grow: 0;
`;

const Titles = styled.View`
  flex: 1;
  flex-direction: row;
  align-items: baseline;
`;

const Title = styled(AppText).attrs({ numberOfLines: 3 })`
  ${({ theme }) => theme.fonts.title_L.css}
  flex-shrink: 1;
  color: ${({ theme }) => theme.colors.text.modal};
`;

const SideTitle = styled(AppText).attrs({ numberOfLines: 1 })`
  ${({ theme }) => theme.fonts.body_S.css}
  margin-left: ${({ theme }) => theme.margins.x1}px;
  color: ${({ theme }) => theme.colors.text.modal};
`;
