import type { ReactNode } from 'react';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Dimmer } from '~/app/atoms/Modal/Dimmer';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import type { AlertButton } from '~/platform/alert/types';

type AlertDialogProps = {
  title: string;
  message?: string;
  children?: ReactNode;
  buttons: AlertButton[];
  onButtonPress: (button: AlertButton) => void;
  /** Escape, or a press outside. */
  onRequestClose?: () => void;
};

/** A dialog in the manner of a phone's alert, for the browser. */
export function AlertDialog({ title, message, children, buttons, onButtonPress, onRequestClose }: AlertDialogProps) {
  return (
    <ModalWindow aria-label={title} onRequestClose={onRequestClose}>
      {/* The next alert takes over the window. */}
      <Centre key={`${title} ${message}`}>
        <Dimmer onPress={onRequestClose} />
        <Card accessibilityRole="alert">
          {!!title && <Title accessibilityRole="header">{title}</Title>}
          {!!message && <Message>{message}</Message>}
          {children}
          <Buttons $isColumn={buttons.length > 2}>
            {buttons.map(button => (
              <Button key={button.text} onPress={() => onButtonPress(button)}>
                <ButtonText $kind={button.style}>{button.text}</ButtonText>
              </Button>
            ))}
          </Buttons>
        </Card>
      </Centre>
    </ModalWindow>
  );
}

const Centre = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
  padding: ${({ theme }) => theme.margins.x6}px;
`;

const Card = styled.ScrollView.attrs(({ theme }) => ({
  contentContainerStyle: { padding: theme.margins.x6, paddingBottom: theme.margins.x3, gap: theme.margins.x2 },
}))`
  flex-grow: 0;
  width: 100%;
  max-width: 340px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.modal};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Message = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Buttons = styled.View<{ $isColumn: boolean }>`
  flex-flow: ${({ $isColumn }) => ($isColumn ? 'column' : 'row wrap')};
  justify-content: flex-end;
  align-items: flex-end;
  margin-top: ${({ theme }) => theme.margins.x2}px;
`;

const Button = styled(AppPressable)`
  justify-content: center;
  min-height: ${({ theme }) => theme.margins.x11}px;
  padding: 0 ${({ theme }) => theme.margins.x3}px;
`;

const ButtonText = styled(AppText)<{ $kind: AlertButton['style'] }>`
  ${({ theme, $kind }) => ($kind === 'cancel' ? theme.fonts.body_L : theme.fonts.title_L).css}
  color: ${({ theme, $kind }) => ($kind === 'destructive' ? theme.colors.text.error : theme.colors.text.modal)};
`;
