import { useNavigation } from '@react-navigation/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { useModal } from '~/app/atoms/Modal/useModal';
import { recordSilently } from '~/core/errors/recordSilently';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import type { Program } from '~/features/programs/documents';
import type { EnrollToProgram } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { useResetProgramDoneSessions } from '~/features/programs/enrollment/useResetProgramDoneSessions';
import { getBannerProgramButtonLabel, type ProgramProgression } from '~/features/programs/programProgression';
import { openNextPage } from '~/navigation/callingPage';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { EnrollmentResetModal } from './EnrollmentResetModal';
import { TransformationModal, useTransformationModal } from './TransformationModal';

type ProgramCTABottomSheetProps = {
  program: Program;
  refetch: () => Promise<unknown>;
  progression: ProgramProgression;
  categoryId?: string;
  enrollToProgram: EnrollToProgram;
  showSessions: (options: { atEnd: boolean }) => void;
};

/** The one button of a program's page: it joins, goes on to the next session or starts again. */
export function ProgramCTABottomSheet({
  program,
  refetch,
  progression: { programState, nextSession },
  categoryId,
  enrollToProgram,
  showSessions,
}: ProgramCTABottomSheetProps) {
  const { id: programId, title, weeks } = program;
  const navigation = useNavigation();
  const transformation = useTransformationModal(weeks.length);
  const restartModal = useModal();
  const resetProgramDoneSessions = useResetProgramDoneSessions(programId);

  /** Asks for the program only after the server has reset it: an older answer would bring the done marks back. */
  const [restart, isRestarting] = useLoadingCallback(async () => {
    restartModal.hideModal();
    await resetProgramDoneSessions();
    await refetch().catch(recordSilently('Refreshing a program that starts again'));
  });

  /** Tells whether the user got what the button says. */
  async function act() {
    switch (programState) {
      case 'unenrolled': {
        void transformation.showOnce();
        const { didEnrollTo } = await enrollToProgram('join_click', ProgramEnrollmentStatus.Confirmed);
        return didEnrollTo !== undefined;
      }
      case 'nextSessionAvailable':
        if (nextSession) {
          openNextPage(navigation, 'Session', {
            id: nextSession.id,
            programId,
            categoryId,
            pageContext: NavigationTabRef.Training,
          });
        }
        return true;
      case 'finished':
        restartModal.showModal();
        return true;
      case 'waitingForNextSession':
        return true;
    }
  }

  const [press, isActing] = useLoadingCallback(async () => {
    void analytics.logProgramMainCTAPress({
      programId,
      programName: title.localized,
      programState,
      location: 'sticky',
    });
    // The page's end tells what is still to come.
    if (await act()) showSessions({ atEnd: programState === 'waitingForNextSession' });
  });

  return (
    <BottomSheet smallPadding>
      <AppButton
        title={getBannerProgramButtonLabel(programState)}
        loading={isActing || isRestarting}
        onPress={() => void press()}
      />
      <EnrollmentResetModal
        programId={programId}
        isVisible={restartModal.isModalVisible}
        onConfirm={() => void restart()}
        onCancel={restartModal.hideModal}
      />
      <TransformationModal {...transformation} />
    </BottomSheet>
  );
}
