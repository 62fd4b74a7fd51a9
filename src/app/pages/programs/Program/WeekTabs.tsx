import { useLingui } from '@lingui/react';
import { memo, useCallback, useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppText } from '~/app/atoms/AppText/AppText';
import { CheckIcon, InfoIcon } from '~/app/atoms/icons/interfaceIcons';
import { type Tab, TabBar } from '~/app/atoms/TabBar/TabBar';
import { TabBarContent } from '~/app/atoms/TabBar/TabBarContent';
import { TabBarProvider } from '~/app/atoms/TabBar/TabBarProvider';
import type { Program } from '~/features/programs/documents';
import { areAllSessionsAvailable } from '~/features/programs/programProgression';
import { getFirstNonFullyPublishedWeekIndex, getUnpublishedSessionsTextDisplay } from './publication';
import { SessionRow } from './SessionRow';

export const HORIZONTAL_PADDING = 16;

type Week = Program['weeks'][number];
type WeekTab = Tab & { week: Week; index: number };

type WeekTabsProps = {
  program: Program;
  /** That of the next session. */
  initialWeekId?: string;
  categoryId?: string;
};

/** A tab for each week, over its sessions. */
export function WeekTabs({ program, initialWeekId, categoryId }: WeekTabsProps) {
  const { i18n } = useLingui();
  const { success } = useTheme().colors.text;
  const { id: programId, weeks, requiredTools, expectedRegularSessionCount } = program;
  const [chosenIndex, setChosenIndex] = useState(() =>
    Math.max(
      weeks.findIndex(({ id }) => id === initialWeekId),
      0,
    ),
  );
  const index = Math.max(Math.min(chosenIndex, weeks.length - 1), 0);
  const horizontalScrolling = useSharedValue(0);
  const [tabBarHeight, setTabBarHeight] = useState(0);

  const programName = program.title.localized;
  useEffect(() => {
    void analytics.logProgramWeek({ programName, weekIndex: index });
  }, [programName, index]);

  const tabs = useMemo(
    () =>
      weeks.map((week, weekIndex): WeekTab => {
        const isDone = week.sessions.length > 0 && week.sessions.every(session => session.isDone);
        return {
          key: week.id,
          title: week.shortDisplayName?.localized || i18n._('Week {0}', { 0: weekIndex + 1 }),
          icon: isDone && <CheckIcon size={15} color={success} />,
          week,
          index: weekIndex,
        };
      }),
    [weeks, i18n, success],
  );

  const lastListedIndex = useMemo(() => getFirstNonFullyPublishedWeekIndex(weeks), [weeks]);
  const renderScene = useCallback(
    ({ route }: { route: WeekTab }) => (
      <WeekContent
        week={route.week}
        isListed={route.week.sessions.length > 0 && (lastListedIndex === null || route.index <= lastListedIndex)}
        programId={programId}
        programTools={requiredTools}
        categoryId={categoryId}
      />
    ),
    [lastListedIndex, programId, requiredTools, categoryId],
  );
  const notice = getUnpublishedSessionsTextDisplay(weeks, areAllSessionsAvailable(weeks, expectedRegularSessionCount));

  return (
    <TabBarProvider>
      {tabs.length > 0 && (
        <View>
          <TabBar
            tabs={tabs}
            setRouteKeyIndex={setChosenIndex}
            horizontalScrolling={horizontalScrolling}
            onLayout={({ nativeEvent }) => setTabBarHeight(nativeEvent.layout.height)}
            marginHorizontal={HORIZONTAL_PADDING}
            isScrollable
          />
          <TabBarContent
            renderScene={renderScene}
            tabs={tabs}
            currentRouteIndex={index}
            setRouteKeyIndex={setChosenIndex}
            horizontalScrolling={horizontalScrolling}
            tabBarHeight={tabBarHeight}
          />
        </View>
      )}
      {!!notice && <UnpublishedSessionText text={notice} />}
    </TabBarProvider>
  );
}

type WeekContentProps = {
  week: Week;
  /** Otherwise its sessions are still to come. */
  isListed: boolean;
  programId: string;
  programTools: Program['requiredTools'];
  categoryId?: string;
};

const WeekContent = memo(({ week, isListed, ...row }: WeekContentProps) => {
  const { i18n } = useLingui();
  return (
    <Rows>
      {!!week.displayName?.localized && <WeekName accessibilityRole="header">{week.displayName.localized}</WeekName>}
      {isListed ? (
        week.sessions.map(session => <SessionRow key={session.id} {...row} session={session} />)
      ) : (
        <AppText>{i18n._('The sessions will be published soon.')}</AppText>
      )}
    </Rows>
  );
});

function UnpublishedSessionText({ text }: { text: string }) {
  const { overInfo } = useTheme().colors.text;
  return (
    <Notice>
      <InfoIcon color={overInfo} />
      <NoticeText>{text}</NoticeText>
    </Notice>
  );
}

const Rows = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x6}px ${HORIZONTAL_PADDING}px ${({ theme }) => theme.margins.x2}px;
`;

const WeekName = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
`;

const Notice = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  margin: 0 ${HORIZONTAL_PADDING}px;
  padding: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.info};
`;

const NoticeText = styled(AppText)`
  flex: 1;
  color: ${({ theme }) => theme.colors.text.overInfo};
`;
