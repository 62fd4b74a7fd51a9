import { Modal } from 'react-native';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';

/** Covers the screen that failed, for as long as its owner renders it. */
export const ErrorModal = ({ onRetry }: { onRetry: () => void }) => (
  <Modal>
    <ErrorPage refetch={onRetry} isRefetching={false} />
  </Modal>
);
