import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { Loader } from '~/app/atoms/Loader/Loader';

type NextPageFooterProps = {
  isLoadingMore: boolean;
  /** There when the next page could not be loaded. */
  retryLoadMore?: () => void;
  /** Of the spinner. */
  color?: string;
};

/** The end of a list that is loaded page by page, in either direction. */
export function NextPageFooter({ isLoadingMore, retryLoadMore, color }: NextPageFooterProps) {
  const { i18n } = useLingui();
  if (!isLoadingMore && !retryLoadMore) return null;
  return (
    <Center>
      {retryLoadMore ? (
        <AppButton buttonSize="SMALL" title={i18n._('Retry')} onPress={retryLoadMore} />
      ) : (
        <Loader color={color} />
      )}
    </Center>
  );
}

const Center = styled.View`
  flex-grow: 1;
  align-items: center;
  justify-content: center;
  padding: ${({ theme }) => `${theme.margins.x3}px ${theme.margins.x4}px`};
`;
