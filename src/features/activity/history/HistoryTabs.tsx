import { useLingui } from '@lingui/react';
import { type ReactNode, useState } from 'react';
import { ScrollableSimpleTabBar } from '~/app/atoms/ScrollableSimpleTabBar/ScrollableSimpleTabBar';
import { TabView } from '~/app/atoms/TabView/TabView';
import { type HistoryPeriod, useActivityPeriods } from '../yearly/useActivityPeriods';

export type HistoryTabsProps = {
  initialPeriod: HistoryPeriod;
  userCreatedAt?: string;
  hideGlobalPeriod?: boolean;
  renderScene: (period: HistoryPeriod) => ReactNode;
};

/** One page for each of the user's years and, unless hidden, one for all time. */
export function HistoryTabs({ initialPeriod, userCreatedAt, hideGlobalPeriod, renderScene }: HistoryTabsProps) {
  const { i18n } = useLingui();
  const { periods } = useActivityPeriods({ userCreatedAt, hideGlobalPeriod });
  const [index, setIndex] = useState(() => Math.max(periods.indexOf(initialPeriod), 0));

  const routes = periods.map(period => ({
    key: `${period}`,
    title: period === 'global' ? i18n._('Total') : `${period}`,
    period,
  }));
  return (
    <TabView
      navigationState={{ index, routes }}
      onIndexChange={setIndex}
      renderTabBar={props => <ScrollableSimpleTabBar {...props} totalTabBarItem={routes.length} />}
      renderScene={({ route }) => renderScene(route.period)}
    />
  );
}
