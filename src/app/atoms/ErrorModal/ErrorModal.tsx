import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';

/** Covers the screen that failed, for as long as its owner renders it. */
export const ErrorModal = ({ onRetry }: { onRetry: () => void }) => (
  <ModalWindow transparent={false}>
    <ErrorPage refetch={onRetry} isRefetching={false} />
  </ModalWindow>
);
