import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { ErrorPage, type ErrorPageProps } from './ErrorPage';

type FailedPageProps = ErrorPageProps & { navigationTabRef?: NavigationTabRef | null };

/** A whole screen that could not be shown, with its way back. */
export const FailedPage = ({ navigationTabRef, ...errorProps }: FailedPageProps) => (
  <PageWithHeader navigationTabRef={navigationTabRef} headerLeftNode={<HeaderLeftButtons />}>
    <ErrorPage {...errorProps} />
  </PageWithHeader>
);
