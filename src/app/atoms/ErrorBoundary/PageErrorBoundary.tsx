import type { ReactNode } from 'react';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { ErrorBoundary } from './ErrorBoundary';

/** A page that can't be drawn becomes the error page, with its way back. */
export const PageErrorBoundary = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary
    renderError={retry => (
      <PageWithHeader headerLeftNode={<HeaderLeftButtons />}>
        <ErrorPage hideCheckConnectionText refetch={retry} />
      </PageWithHeader>
    )}
  >
    {children}
  </ErrorBoundary>
);
