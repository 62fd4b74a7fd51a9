import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { TrophyIcon } from '~/app/atoms/icons/contentIcons';
import { DoneIcon } from '~/app/atoms/icons/interfaceIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { VerticalSeparator } from '~/app/atoms/VerticalSeparator/VerticalSeparator';
import type { AppTheme } from '~/core/theme/createTheme';
import { navigate } from '~/navigation/navigate';
import { GET_GLOBAL_ACTIVITY } from '../documents';
import type { HistoryPeriod } from './useActivityPeriods';

const ICON_SIZE = 14.67;

/** The same with figures and without, so that nothing below it moves. */
export const getActivityItemHeight = ({ margins }: AppTheme, fontScale: number) => 2 * margins.x6 + 72 * fontScale;

/** The three figures of a year or of all time. The first two open what they count. */
export function ActivityItem({ period }: { period: HistoryPeriod }) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { loading, activity } = useActivityItem(period);
  if (loading || !activity) {
    return (
      <Waiting>
        <Loader size="large" />
      </Waiting>
    );
  }

  const { finishedProgramsCount, seenVideosCount, activeTimeInHours } = activity;
  const color = colors.text.card;
  return (
    <Row>
      <CountCard onPress={() => navigate('ProgramsHistory', { period })}>
        <Figure
          value={finishedProgramsCount}
          icon={<TrophyIcon type="filled" size={ICON_SIZE} color={color} />}
          label={i18n._('{finishedProgramsCount, plural, one {Program} other {Programs}}', { finishedProgramsCount })}
        />
      </CountCard>
      <VerticalSeparator color={colors.background.separatorOverPage} />
      <CountCard onPress={() => navigate('VideosHistory', { period })}>
        <Figure
          value={seenVideosCount}
          icon={<DoneIcon done size={ICON_SIZE} doneFillColor={color} doneTickColor="transparent" />}
          label={i18n._('{seenVideosCount, plural, one {Video} other {Videos}}', { seenVideosCount })}
        />
      </CountCard>
      <VerticalSeparator color={colors.background.separatorOverPage} />
      <Cell>
        <Figure value={`${activeTimeInHours} h`} label={i18n._('Total Time')} />
      </Cell>
    </Row>
  );
}

function useActivityItem(period: HistoryPeriod) {
  const { loading, data } = useQuery(GET_GLOBAL_ACTIVITY, {
    variables: period === 'global' ? undefined : { input: { year: period } },
    nextFetchPolicy: 'cache-first',
  });
  const totals = data?.allTimeActivity;
  return {
    loading,
    // A started hour counts.
    activity: totals && { ...totals, activeTimeInHours: Math.ceil(totals.activeTimeInSeconds / 3600) },
  };
}

const Figure = ({ value, icon, label }: { value: number | string; icon?: ReactNode; label: string }) => (
  <>
    <ValueRow>
      <Value numberOfLines={1}>{value}</Value>
      {icon}
    </ValueRow>
    <Label numberOfLines={1}>{label}</Label>
  </>
);

const Waiting = styled.View`
  flex: 1;
  justify-content: center;
`;

const Row = styled.View`
  flex: 1;
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
`;

const Cell = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
`;

const CountCard = styled(Card).attrs({ noPadding: true })`
  flex: 1;
  align-items: center;
  justify-content: center;
`;

const ValueRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Value = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;
