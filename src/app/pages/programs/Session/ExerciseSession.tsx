import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import styled from 'styled-components/native';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { useStopwatchTimer } from '~/core/timers/useStopwatchTimer';
import { ExerciseSets } from '~/features/programs/exercises/ExerciseSets';
import { useRestTimeModalContext } from '~/features/programs/rest/RestTimeModalContext';
import { useSessionContext } from '~/features/programs/SessionContext';
import type { Session } from '~/features/programs/sessionDocuments';
import { ComingSoon } from './ComingSoon';
import { StickyFooter } from './StickyFooter';

type ExerciseSessionProps = {
  exerciseList: NonNullable<Session['exerciseList']>;
  refetch: () => Promise<unknown>;
  activeTimeTimerId: string;
  title: ReactNode;
  footer: ReactNode;
};

export function ExerciseSession({ exerciseList, refetch, activeTimeTimerId, title, footer }: ExerciseSessionProps) {
  const { i18n } = useLingui();
  const { session } = useSessionContext();
  const { status } = useStopwatchTimer(activeTimeTimerId);
  const { isRestTimeModalOpened, restSheetHeight } = useRestTimeModalContext();
  const canStart = !status && !session.isDone;

  function renderStickyFooter() {
    // The page ends above the sheet of the rest.
    if (isRestTimeModalOpened) return <View pointerEvents="none" style={{ height: restSheetHeight }} />;
    return canStart && <StickyFooter activeTimeTimerId={activeTimeTimerId} />;
  }

  return (
    <RefreshView
      refetch={refetch}
      hasError={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ flexGrow: 1 }}
      stickyFooter={renderStickyFooter()}
    >
      {title}
      {exerciseList.exerciseSets.length === 0 && (
        <ComingSoon>{i18n._('The exercise sets will be published soon.')}</ComingSoon>
      )}
      <ExerciseSets exerciseList={exerciseList} />
      <End>{footer}</End>
    </RefreshView>
  );
}

/** At the bottom of the screen at least. */
const End = styled.View`
  flex-grow: 1;
  justify-content: flex-end;
  padding-bottom: ${({ theme }) => theme.margins.x8}px;
`;
