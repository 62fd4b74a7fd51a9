import styled from 'styled-components/native';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';

type ListFailureProps = { refetch: () => Promise<unknown>; isRefetching?: boolean };

/** Stands in the place of a list that failed to load, so that what stands over the list stays. */
export const ListFailure = ({ refetch, isRefetching }: ListFailureProps) => (
  // The client tells the user what has failed.
  <Failure refetch={() => refetch().catch(() => undefined)} isRefetching={isRefetching} />
);

/** As high as its words, since it stands in a page that scrolls, or on a card. */
const Failure = styled(ErrorPage)`
  flex: 0 0 auto;
  padding-bottom: ${({ theme }) => theme.margins.x8}px;
  background-color: transparent;
  gap: ${({ theme }) => theme.margins.x4}px;
`;
