import { useTheme } from 'styled-components/native';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { useMyProfile } from '~/features/profile/useMyProfile';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { HistoryTabs, type HistoryTabsProps } from './HistoryTabs';

type HistoryPageProps = Omit<HistoryTabsProps, 'userCreatedAt'> & { title: string };

/** What the user has done, a tab for each period. */
export function HistoryPage({ title, ...tabs }: HistoryPageProps) {
  const { colors } = useTheme();
  const { data, loading } = useMyProfile();
  const userCreatedAt = data?.me?.createdAt;
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={title}
      headerStyle={{ backgroundColor: colors.background.header }}
      headerLeftNode={<HeaderNavigationButton />}
      loading={loading && !userCreatedAt}
    >
      <HistoryTabs {...tabs} userCreatedAt={userCreatedAt} />
    </PageWithHeader>
  );
}
