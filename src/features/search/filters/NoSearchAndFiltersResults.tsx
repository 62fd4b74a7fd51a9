/*
 * Shows a translated notice with an exclamation mark for a search that found nothing. It takes no
 * props and has no action, so the caller decides when it appears.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { ExclamationMark } from '~/app/atoms/ExclamationMark/ExclamationMark';
import { NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';

export function NoSearchAndFiltersResults() {
  const { i18n } = useLingui();
  return (
    <Message
      icon={<ExclamationMark size={59} />}
      title={i18n._('No results')}
      subtitle={i18n._("We haven't found any results for this search")}
    />
  );
}

const Message = styled(NoContentFound)`
  margin: ${({ theme }) => theme.margins.x8}px 0;
`;
