import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { ModalCloseButton } from '~/app/atoms/Modal/ModalCloseButton';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';

type ErrorModalProps = {
  onRetry: () => void;
  /** The cross and the back button leave it, to what did not fail. */
  onClose?: () => void;
};

/** Covers the screen that failed, for as long as its owner renders it. */
export function ErrorModal({ onRetry, onClose }: ErrorModalProps) {
  const { top } = useSafeAreaInsets();
  return (
    <ModalWindow transparent={false} onRequestClose={onClose}>
      <Cover style={{ paddingTop: top }}>
        {onClose && (
          <CloseRow>
            <ModalCloseButton onPress={onClose} />
          </CloseRow>
        )}
        <ErrorPage refetch={onRetry} isRefetching={false} />
      </Cover>
    </ModalWindow>
  );
}

const Cover = styled.View`
  flex: 1;
  background-color: ${({ theme }) => theme.colors.background.page};
`;

const CloseRow = styled.View`
  align-items: flex-end;
  padding: ${({ theme }) => theme.margins.x4}px;
`;
