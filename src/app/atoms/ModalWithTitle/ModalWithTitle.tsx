import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Modal, type ModalProps } from '~/app/atoms/Modal/Modal';
import { ModalCloseButton } from '~/app/atoms/Modal/ModalCloseButton';

type ModalWithTitleProps = Pick<ModalProps, 'visible' | 'onRequestClose' | 'containerStyle' | 'disableScrollView'> & {
  title?: string;
  /** Of the card. */
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Lets the children reach the card's edges. */
  noContentPadding?: boolean;
  children?: ReactNode;
};

export function ModalWithTitle({
  title,
  onRequestClose,
  containerStyle,
  contentContainerStyle,
  noContentPadding = false,
  children,
  ...modalProps
}: ModalWithTitleProps) {
  return (
    // The title takes what is left of the card's width, so the card can't take its width from the title.
    <Modal
      {...modalProps}
      aria-label={title}
      containerStyle={[{ width: '100%' }, containerStyle]}
      onRequestClose={onRequestClose}
    >
      <Card style={contentContainerStyle} $hasPadding={!noContentPadding}>
        <Header $hasPadding={noContentPadding}>
          {title ? <Title accessibilityRole="header">{title}</Title> : <NoTitle />}
          <ModalCloseButton onPress={onRequestClose} />
        </Header>
        {children}
      </Card>
    </Modal>
  );
}

const Card = styled.View<{ $hasPadding: boolean }>`
  align-items: center;
  justify-content: center;
  margin: 0 ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme, $hasPadding }) => ($hasPadding ? theme.margins.x6 : 0)}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.modal};
`;

const Header = styled.View<{ $hasPadding: boolean }>`
  flex-direction: row;
  align-items: flex-start;
  width: 100%;
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme, $hasPadding }) => ($hasPadding ? `${theme.margins.x6}px ${theme.margins.x6}px 0` : '0px')};
`;

const Title = styled(AppText).attrs({ numberOfLines: 3 })`
  ${({ theme }) => theme.fonts.title_L.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.modal};
`;

const NoTitle = styled.View`
  flex: 1;
`;
