import type { ReactNode } from 'react';
import { FailedPage } from '~/app/atoms/ErrorPage/FailedPage';
import { ErrorBoundary } from './ErrorBoundary';

/** A page that can't be drawn becomes the error page, with its way back. */
export const PageErrorBoundary = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary renderError={retry => <FailedPage hideCheckConnectionText refetch={retry} />}>
    {children}
  </ErrorBoundary>
);
