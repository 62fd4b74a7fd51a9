import { ScrollView } from 'react-native';
import styled from 'styled-components/native';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { getModalPadding } from '~/app/atoms/ModalWithKeyboard/getModalPadding';
import type { ActivityKind } from '~/core/schemaEnums';
import { ActivityKindButton } from './ActivityKindButton';
import { getActivityKindLabel, sortedActivityKind } from './activityKinds';

type ActivityKindListProps = {
  selectedActivityKind: ActivityKind | null;
  setSelectedActivityKind: (kind: ActivityKind) => void;
};

/** All kinds in a row, to choose one. It scrolls from edge to edge of its dialog. */
export function ActivityKindList({ selectedActivityKind, setSelectedActivityKind }: ActivityKindListProps) {
  return (
    <ScrollView
      {...horizontalScroll}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ minWidth: '100%' }}
    >
      <Row>
        {sortedActivityKind.map(kind => (
          <ActivityKindButton
            key={kind}
            activityKind={kind}
            selectedActivityKind={selectedActivityKind}
            label={getActivityKindLabel(kind)}
            onPressActivityKind={setSelectedActivityKind}
          />
        ))}
      </Row>
    </ScrollView>
  );
}

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: 0 ${({ theme }) => getModalPadding(theme)}px;
`;
