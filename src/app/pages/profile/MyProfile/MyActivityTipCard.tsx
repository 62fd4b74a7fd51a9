/*
 * Shows the date of the last refresh on a card once it is two full days old, and draws nothing
 * before that, while loading or without a date. A press calls `onRefresh`, and a newer date that
 * arrives through the props hides the card. The explanation of the pull gesture is drawn along
 * with the card, so it can appear only when the card does.
 */
import { useLingui } from '@lingui/react';
import { differenceInDays } from 'date-fns';
import { useMemo } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppLink } from '~/app/atoms/AppLink/AppLink';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { ReloadIcon } from '~/app/atoms/icons/interfaceIcons';
import { dateService } from '~/core/dates/dateService';
import { formatDate } from '~/core/dates/formatDates';
import { getMyProfileSectionGap } from '~/features/profile/ProfileSection';
import { PullToRefreshExplanationModal } from './PullToRefreshExplanationModal';

/** Days after which figures are old. */
const MIN_AGE = 2;

type MyActivityTipCardProps = {
  /**
   * Null when no refresh is known, which keeps the card hidden.
   */
  myProfileLastRefreshDate: string | null;
  isLoading: boolean;
  onRefresh: () => void;
};

/** Offers to fetch figures again that are getting old. */
export function MyActivityTipCard({ myProfileLastRefreshDate: date, isLoading, onRefresh }: MyActivityTipCardProps) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  // Only full days count: 1 day and 23 hours give 1 and hide the card, 2 days and an hour give 2
  // and show it.
  const isOld = useMemo(
    () => !isLoading && !!date && differenceInDays(new Date(), dateService.parseDate(date)) >= MIN_AGE,
    [isLoading, date],
  );
  // Stays below the hooks, which have to run in the same order on each render.
  if (!isOld) return null;
  return (
    <>
      <TipCard onPress={onRefresh}>
        <Text>{i18n._('Latest update of your data : {0}', { 0: formatDate(date) })}</Text>
        <Action>
          <ReloadIcon size={20} color={colors.text.iconOverCard} />
          <AppLink text={i18n._('Update my data')} color={colors.text.card} />
        </Action>
      </TipCard>
      <PullToRefreshExplanationModal />
    </>
  );
}

const TipCard = styled(Card)`
  gap: ${({ theme }) => theme.margins.x3}px;
  margin: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => getMyProfileSectionGap(theme)}px;
`;

const Text = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.card};
`;

const Action = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;
