import { memo } from 'react';
import { ScrollView } from 'react-native';
import styled from 'styled-components/native';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import type { ActivityKind } from '~/core/schemaEnums';
import { ActivityKindButton } from '../ActivityKindButton';
import { getActivityKindLabel, getTotalActivityList } from '../activityKinds';
import type { ActiveTimeForPeriod } from '../documents';
import { getActivityDurationLabel, getSpokenDuration } from './activityDurations';

type TotalActivityTimeKindListProps = {
  activityStats: ActiveTimeForPeriod[];
  selectedActivityKind: ActivityKind | null;
  onPressActivityKind: (kind: ActivityKind) => void;
};

/** The time of each kind of activity. A press shows the kind alone. */
export const TotalActivityTimeKindList = memo(function TotalActivityTimeKindList({
  activityStats,
  selectedActivityKind,
  onPressActivityKind,
}: TotalActivityTimeKindListProps) {
  const totals = getTotalActivityList(activityStats);
  // It can be unselected where it has no time.
  if (selectedActivityKind && !totals.some(({ kind }) => kind === selectedActivityKind)) {
    totals.push({ kind: selectedActivityKind, totalActiveTime: 0 });
  }
  return (
    <ScrollView
      {...horizontalScroll}
      bounces={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ minWidth: '100%' }}
    >
      <Row>
        {totals.map(({ kind, totalActiveTime }) => (
          <ActivityKindButton
            key={kind}
            activityKind={kind}
            selectedActivityKind={selectedActivityKind}
            label={getActivityDurationLabel(totalActiveTime)}
            accessibilityLabel={`${getActivityKindLabel(kind) ?? kind}, ${getSpokenDuration(totalActiveTime)}`}
            onPressActivityKind={onPressActivityKind}
          />
        ))}
      </Row>
    </ScrollView>
  );
});

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;
