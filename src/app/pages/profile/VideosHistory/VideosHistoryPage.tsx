import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { HistoryTabs } from '~/features/activity/history/HistoryTabs';
import { VideosHistoryTab } from '~/features/activity/history/VideosHistoryTab';
import { useMyProfile } from '~/features/profile/useMyProfile';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';

export function VideosHistoryPage({ route: { params } }: ScreenProps<'VideosHistory'>) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { data, loading } = useMyProfile();
  const userCreatedAt = data?.me?.createdAt;
  useLogVisit({ logVisit: analytics.logMyVideosHistoryVisit, logLeave: analytics.logMyVideosHistoryLeave });
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={i18n._('Videos history')}
      headerStyle={{ backgroundColor: colors.background.header }}
      headerLeftNode={<HeaderNavigationButton />}
      loading={loading && !userCreatedAt}
    >
      <HistoryTabs
        initialPeriod={params.period}
        userCreatedAt={userCreatedAt}
        hideGlobalPeriod
        renderScene={period => period !== 'global' && <VideosHistoryTab year={period} />}
      />
    </PageWithHeader>
  );
}
