import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HistoryPage } from '~/features/activity/history/HistoryPage';
import { VideosHistoryTab } from '~/features/activity/history/VideosHistoryTab';
import type { ScreenProps } from '~/navigation/routes';

export function VideosHistoryPage({ route: { params } }: ScreenProps<'VideosHistory'>) {
  const { i18n } = useLingui();
  useLogVisit({ logVisit: analytics.logMyVideosHistoryVisit, logLeave: analytics.logMyVideosHistoryLeave });
  return (
    <HistoryPage
      title={i18n._('Videos history')}
      initialPeriod={params.period}
      hideGlobalPeriod
      renderScene={period => period !== 'global' && <VideosHistoryTab year={period} />}
    />
  );
}
