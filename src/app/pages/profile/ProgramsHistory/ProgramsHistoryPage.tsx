import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { HistoryTabs } from '~/features/activity/history/HistoryTabs';
import { ProgramsHistoryTab } from '~/features/activity/history/ProgramsHistoryTab';
import { useMyProfile } from '~/features/profile/useMyProfile';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';

export function ProgramsHistoryPage({ route: { params } }: ScreenProps<'ProgramsHistory'>) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { data, loading } = useMyProfile();
  const userCreatedAt = data?.me?.createdAt;
  useLogVisit({ logVisit: analytics.logMyProgramsHistoryVisit, logLeave: analytics.logMyProgramsHistoryLeave });
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={i18n._('Programs history')}
      headerStyle={{ backgroundColor: colors.background.header }}
      headerLeftNode={<HeaderNavigationButton />}
      loading={loading && !userCreatedAt}
    >
      <HistoryTabs
        initialPeriod={params.period}
        userCreatedAt={userCreatedAt}
        renderScene={period => <ProgramsHistoryTab period={period} />}
      />
    </PageWithHeader>
  );
}
