import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { HeaderTabBar } from '~/app/atoms/TabView/HeaderTabBar';
import { TabView, type TabViewBarProps } from '~/app/atoms/TabView/TabView';
import { device } from '~/platform/device';
import { ActivityItem, getActivityItemHeight } from './ActivityItem';
import { type HistoryPeriod, useActivityPeriods } from './useActivityPeriods';

/** What the user has achieved in each year and in all, on pages side by side. */
export function GlobalActivity({ userCreatedAt }: { userCreatedAt?: string }) {
  const { i18n } = useLingui();
  const theme = useTheme();
  const { fontScale } = useWindowDimensions();
  const { periods } = useActivityPeriods({ userCreatedAt });
  const [selectedPeriod, selectPeriod] = useState<HistoryPeriod>(periods[0]);

  const routes = periods.map(period => ({
    key: `${period}`,
    title: period === 'global' ? i18n._('Total activity') : i18n._('Activity {period}', { period }),
    period,
  }));
  return (
    <View style={{ height: getTabHeight(theme) + getActivityItemHeight(theme, fontScale) }}>
      <TabView
        navigationState={{ index: Math.max(periods.indexOf(selectedPeriod), 0), routes }}
        onIndexChange={index => selectPeriod(periods[index])}
        renderTabBar={props => <ActivityPeriods {...props} />}
        renderScene={({ route }) => <ActivityItem period={route.period} />}
      />
    </View>
  );
}

const getTabHeight = ({ margins }: ReturnType<typeof useTheme>) => margins.x12;

function ActivityPeriods(props: TabViewBarProps) {
  const theme = useTheme();
  const { width } = useWindowDimensions();
  const visibleTabs = device.isTablet ? 4.8 : 2.8;
  return (
    <HeaderTabBar
      {...props}
      tabWidth={(width - (visibleTabs + 1)) / visibleTabs}
      tabHeight={getTabHeight(theme)}
      marginHorizontal={theme.margins.x4}
      font="button_M"
    />
  );
}
