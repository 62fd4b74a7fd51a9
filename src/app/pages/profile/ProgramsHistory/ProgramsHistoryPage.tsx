import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HistoryPage } from '~/features/activity/history/HistoryPage';
import { ProgramsHistoryTab } from '~/features/activity/history/ProgramsHistoryTab';
import type { ScreenProps } from '~/navigation/routes';

export function ProgramsHistoryPage({ route: { params } }: ScreenProps<'ProgramsHistory'>) {
  const { i18n } = useLingui();
  useLogVisit({ logVisit: analytics.logMyProgramsHistoryVisit, logLeave: analytics.logMyProgramsHistoryLeave });
  return (
    <HistoryPage
      title={i18n._('Programs history')}
      initialPeriod={params.period}
      renderScene={period => <ProgramsHistoryTab period={period} />}
    />
  );
}
