import { useLingui } from '@lingui/react';
import { useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { ButtonTabList } from '~/app/atoms/ButtonTabList/ButtonTabList';
import { DoneIcon, PlayIcon } from '~/app/atoms/icons/interfaceIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { VerticalSeparator } from '~/app/atoms/VerticalSeparator/VerticalSeparator';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import { ProfileCard, ProfileCardAddButton } from '~/features/profile/ProfileSection';
import { MyManualActivityTimeModal } from '../manualEntry/MyManualActivityTimeModal';
import type { useMyActivitySection } from '../useMyActivitySection';
import { ActivityRecord } from './ActivityRecord';
import { ActivityStatDiagram } from './ActivityStatDiagram';
import { getActivityTotalDurationLabel } from './activityDurations';
import { ClockIcon } from './ClockIcon';
import type { ActivityPeriodType } from './periodLabels';
import { TotalActivityTimeKindList } from './TotalActivityTimeKindList';
import { useActivityTimeDeletion } from './useActivityTimeDeletion';

export type MyActivityCardProps = Pick<
  ReturnType<typeof useMyActivitySection>,
  'activity' | 'isLoading' | 'retry' | 'changeSevenDaysActivityStartDate' | 'changeSixMonthsActivityStartDate'
>;

/** What the user has done by day, by week and by month, and the way to add to it. */
export function MyActivityCard({ activity, isLoading, retry, ...browsing }: MyActivityCardProps) {
  const { i18n } = useLingui();
  const { colors, margins } = useTheme();
  const { activityPeriodsButtonList, activityPeriodType, setActivityPeriodType, activityStats } =
    useMyActivityCard(activity);
  const { selectedActivityKind, onPressActivityKind, ...deletion } = useActivityTimeDeletion();
  const { isModalVisible, showModal, hideModal } = useModal();
  const { activeTime, doneSessionsCount = 0, seenVideosCount = 0 } = activityStats;
  const line = colors.background.separatorOverCard;

  return (
    <ProfileCard noPadding>
      <ButtonTabList
        tabList={activityPeriodsButtonList}
        selectedTabKey={activityPeriodType}
        onChange={setActivityPeriodType}
        style={{ margin: margins.x4, marginBottom: 0 }}
      />
      {retry ? (
        <ListFailure refetch={retry} />
      ) : (
        <ActivityStatDiagram
          {...browsing}
          {...deletion}
          activityStats={activeTime}
          activityPeriodType={activityPeriodType}
          selectedActivityKind={selectedActivityKind}
          isLoading={isLoading}
        />
      )}
      <Kinds>
        {activeTime && (
          <TotalActivityTimeKindList
            activityStats={activeTime}
            selectedActivityKind={selectedActivityKind}
            onPressActivityKind={onPressActivityKind}
          />
        )}
      </Kinds>
      <Rule />
      <Records>
        <ActivityRecord
          value={doneSessionsCount}
          label={i18n._('{0, plural, one {Session} other {Sessions}}', { 0: doneSessionsCount })}
          icon={<DoneIcon done size={14} doneFillColor={colors.text.card} doneTickColor="transparent" />}
        />
        <VerticalSeparator color={line} />
        <ActivityRecord
          value={seenVideosCount}
          label={i18n._('{0, plural, one {Video} other {Videos}}', { 0: seenVideosCount })}
          icon={<PlayIcon isPaused size={14} color={colors.text.card} />}
        />
        <VerticalSeparator color={line} />
        <ActivityRecord
          value={activeTime && getActivityTotalDurationLabel(activeTime)}
          label={i18n._('Time')}
          icon={<ClockIcon size={16} color={colors.text.card} />}
        />
        <ProfileCardAddButton accessibilityLabel={i18n._('Add training time')} onPress={showModal} />
      </Records>
      <MyManualActivityTimeModal isVisible={isModalVisible} onClose={hideModal} />
    </ProfileCard>
  );
}

const statsOfTab = { '7DAYS': 'sevenDays', '4WEEKS': 'fourWeeks', '6MONTHS': 'sixMonths' } as const;

function useMyActivityCard(activity: MyActivityCardProps['activity']) {
  const { i18n } = useLingui();
  const [activityPeriodType, setSelectedPeriodType] = useState<ActivityPeriodType>('7DAYS');

  const activityPeriodsButtonList: { key: ActivityPeriodType; title: string }[] = [
    { key: '7DAYS', title: i18n._('Week') },
    { key: '4WEEKS', title: i18n._('Month') },
    { key: '6MONTHS', title: i18n._('Year') },
  ];

  function setActivityPeriodType(period: ActivityPeriodType) {
    void analytics.logMyActivityPeriodChange({ period });
    setSelectedPeriodType(period);
  }

  return {
    activityPeriodsButtonList,
    activityPeriodType,
    setActivityPeriodType,
    activityStats: activity[statsOfTab[activityPeriodType]],
  };
}

/** As high as a button of them, so that the page doesn't jump when they come. */
const Kinds = styled.View`
  min-height: 37px;
`;

const Rule = styled.View`
  height: 1px;
  margin: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px 0;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;

const Records = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;
