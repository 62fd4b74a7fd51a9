import { useLingui } from '@lingui/react';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useTimeSpentOnPage } from '~/analytics/useTimeSpentOnPage';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { SimpleTabBar } from '~/app/atoms/SimpleTabBar/SimpleTabBar';
import { TabView } from '~/app/atoms/TabView/TabView';
import { Referral } from '~/features/referral/Referral';
import { Referrals } from '~/features/referral/Referrals';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';

const REFERRALS = 'referrals';

/** Inviting friends, and what has become of those invited. */
export function ReferralProgramPage({ route }: ScreenProps<'ReferralProgram'>) {
  const { i18n } = useLingui();
  const { background } = useTheme().colors;
  const [index, setIndex] = useState(route.params?.focusOn === REFERRALS ? 1 : 0);
  useLogFocus();

  const routes = [
    { key: 'referral', title: i18n._('Referral') },
    { key: REFERRALS, title: i18n._('Referrals') },
  ];
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={i18n._('Referral program')}
      headerLeftNode={<HeaderNavigationButton />}
      headerStyle={{ backgroundColor: background.header }}
    >
      <TabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderScene={({ route: { key } }) => (key === REFERRALS ? <Referrals /> : <Referral />)}
        renderTabBar={props => <SimpleTabBar {...props} />}
      />
    </PageWithHeader>
  );
}

/** Of this page the app going to the background is no end of a visit. */
function useLogFocus() {
  const { getTimeSpentOnPage } = useTimeSpentOnPage();
  useFocusEffect(
    useCallback(() => {
      void analytics.logVisitReferralProgram();
      return () => void analytics.logLeaveReferralProgram({ timeSpentOnPage: getTimeSpentOnPage() });
    }, [getTimeSpentOnPage]),
  );
}
