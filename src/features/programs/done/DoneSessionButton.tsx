import { useLingui } from '@lingui/react';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useConfetti } from '~/app/atoms/Confetti/ConfettiContextProvider';
import { toast } from '~/core/errors/toast';
import { ActivityKind } from '~/core/schemaEnums';
import { useStopwatchTimer } from '~/core/timers/useStopwatchTimer';
import { MyManualActivityTimeModal } from '~/features/activity/manualEntry/MyManualActivityTimeModal';
import { useNullableShareBottomSheetContext } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { useProgramContext } from '../ProgramContext';
import { SessionContentType, useSessionContext } from '../SessionContext';
import { GenericDoneButton, type GenericDoneButtonProps } from './GenericDoneButton';
import { type DoneSession, useToggleSessionDone } from './useToggleSessionDone';

type DoneSessionButtonProps = Pick<GenericDoneButtonProps, 'mode' | 'size' | 'disabled' | 'style' | 'testID'> & {
  /** The session's stopwatch, on its own page. */
  activeTimeTimerId?: string;
};

/** Marks the session around it as done, and celebrates the end of a program. */
export function DoneSessionButton({ activeTimeTimerId, ...button }: DoneSessionButtonProps) {
  const { i18n } = useLingui();
  const { program } = useProgramContext();
  const { session, sessionContentType } = useSessionContext();
  const { status } = useStopwatchTimer(activeTimeTimerId);
  /** The user is asked how long it took. What the stopwatch knows is filled in. */
  const [asked, setAsked] = useState<DoneSession>();
  const isInFront = useIsFocused();
  const confetti = useConfetti();
  const shareSheet = useNullableShareBottomSheetContext();

  const hasExerciseList = sessionContentType === SessionContentType.ExerciseList;
  const isNeverTimed = hasExerciseList && !status;

  function celebrateFinishedProgram({ isProgramFinished }: DoneSession) {
    if (!isProgramFinished) return;
    navigate('ProgramSuccess', { programId: program.id, pageContext: NavigationTabRef.Training, nextStep: 'back' });
    confetti.launch();
  }

  function onDone(end: DoneSession) {
    const { loggedActiveTime } = end;
    if (loggedActiveTime === 'sent') {
      toast.showSuccess(i18n._('Well done for this session, your activity time was taken care of!'));
    } else if (loggedActiveTime !== 'failed') {
      toast.showSuccess(i18n._('Session done'));
    }
    if (loggedActiveTime === 'manual' || loggedActiveTime === 'failed') setAsked(end);
    // A row of the program's page may hear first of what the session's page has timed.
    if (!isNeverTimed || loggedActiveTime === 'sent') celebrateFinishedProgram(end);
  }

  const toggleDone = useToggleSessionDone({
    isTimed: !!activeTimeTimerId,
    onPress: isProgramFinished => {
      if (!hasExerciseList && !isProgramFinished) shareSheet?.showShareBottomSheet();
    },
    onDone,
  });

  return (
    <>
      <GenericDoneButton
        {...button}
        isDone={session.isDone}
        doneText={i18n._('Session done')}
        notDoneText={i18n._('End session')}
        toggleDone={() => void toggleDone()}
      />
      {asked && (
        <MyManualActivityTimeModal
          // The user may have opened another page meanwhile, and is asked back here.
          isVisible={isInFront}
          initialActiveTimeInSeconds={asked.measuredSeconds}
          onClose={() => {
            setAsked(undefined);
            celebrateFinishedProgram(asked);
          }}
          forcedActivityKind={ActivityKind.Qrn}
          analyticsLogActiveTimeOptionalParams={{
            sessionId: session.id,
            sessionName: session.name.localized,
            programId: program.id,
            programName: program.title.localized,
          }}
        />
      )}
    </>
  );
}
