/*
 * Holds the state and actions of the dialog shown when a user leaves a program. Confirming
 * unenrolls first, then turns the chosen reason into an intensity feel and generates follow-up
 * programs from it. If there are recommendations, a short computation is displayed and the
 * training tab opens; otherwise the current page is removed. The dialog is hidden last.
 */
import { useLingui } from '@lingui/react';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { getReason, type Reason, type ReasonsAnswer } from '~/app/atoms/FormReasonsModal/reasons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ProgramIntensityFeel } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { wait } from '~/core/utils/promises';
import type { useEnrollToProgramOnApp } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { useGenerateMyRecommendedSubsequentPrograms } from '~/features/programs/subsequent/useGenerateMyRecommendedSubsequentPrograms';
import { removePage } from '~/navigation/callingPage';
import { openTab } from '~/navigation/navigate';
import { useIsStillOpen } from '~/navigation/useIsStillOpen';

const COMPUTATION_TIME_IN_MS = 3000;

/** How a program felt, as far as the reason for leaving it tells. */
type UnenrollmentReason = Reason & { deductedProgramIntensityFeel?: ProgramIntensityFeel };

/**
 * Called at each render, so the texts follow the current language. A reason without a feel, such
 * as NO TIME, leads to no recommendations.
 */
const getReasons = (): UnenrollmentReason[] => [
  {
    id: 'STARTED ANOTHER',
    analyticsReason: 'Started another',
    translation: i18n._('I started another program'),
    type: 'custom',
    placeholderInput: i18n._('{male, select, female {Which one?} male {Which one?} other {Which one?}}', {
      male: 'male',
    }),
  },
  {
    id: 'TOO HARD',
    analyticsReason: 'Too hard',
    translation: i18n._("It's too hard"),
    deductedProgramIntensityFeel: ProgramIntensityFeel.Hard,
  },
  {
    id: 'TOO EASY',
    analyticsReason: 'Too easy',
    translation: i18n._("It's too easy"),
    deductedProgramIntensityFeel: ProgramIntensityFeel.Easy,
  },
  { id: 'NO TIME', analyticsReason: 'No time', translation: i18n._("I don't have time anymore") },
  {
    id: 'DONE THE DESIRED SESSIONS',
    analyticsReason: 'Done the desired sessions',
    translation: i18n._('I have done the desired sessions'),
    deductedProgramIntensityFeel: ProgramIntensityFeel.Fine,
  },
  {
    id: 'OTHER',
    analyticsReason: 'Other',
    translation: i18n._('Other'),
    type: 'custom',
    placeholderInput: i18n._('Can you tell us more?'),
  },
];

/** Asks why the user leaves a program. Some answers lead to programs that suit better. */
export function useUnenrollModal(
  unenrollFromProgram: ReturnType<typeof useEnrollToProgramOnApp>['unenrollFromProgram'],
  programId: string | undefined,
) {
  // Follows the language.
  useLingui();
  const navigation = useNavigation();
  const { isModalVisible, showModal, hideModal } = useModal();
  // Asked after the awaits in confirm, where the isModalVisible that the closure captured may be
  // out of date.
  const isStillOpen = useIsStillOpen(isModalVisible);
  const { generatePrograms } = useGenerateMyRecommendedSubsequentPrograms();
  const [isSimulatingComputation, setIsSimulatingComputation] = useState(false);
  const reasons = getReasons();

  // Resolves to true only when there are recommendations to show. Without a program or a feel
  // nothing is requested, and the three seconds of waiting are spent only once a result exists.
  async function findNextPrograms(feel: ProgramIntensityFeel | undefined) {
    if (!programId || !feel) return false;
    const { hasRecommendedSubsequentPrograms } = await generatePrograms(programId, feel);
    if (!hasRecommendedSubsequentPrograms) return false;
    setIsSimulatingComputation(true);
    await wait(COMPUTATION_TIME_IN_MS);
    setIsSimulatingComputation(false);
    return true;
  }

  /** Without an answer the user gives no reason. */
  async function confirm(answer: ReasonsAnswer | null) {
    // A falsy result ends here with the dialog still open, so the user can try again.
    if (!(await unenrollFromProgram(answer && getReason({ ...answer, reasons })))) return;
    // A null answer matches no reason, so the feel stays undefined and no programs are generated.
    const reason = reasons.find(({ id }) => id === answer?.selectedReasonId);
    const hasNextPrograms = await findNextPrograms(reason?.deductedProgramIntensityFeel);
    // The requests and the wait take time in which the user may have closed the dialog; navigating
    // then would pull them away from where they went.
    if (isStillOpen()) {
      if (hasNextPrograms) openTab('Training', { focusOn: 'subsequentPrograms' });
      else removePage(navigation);
    }
    // Has to follow the check above, which asks about the very dialog that this closes.
    hideModal();
  }

  return {
    isVisible: isModalVisible,
    show: showModal,
    // Closing is ignored while the computation is displayed, but still possible during the
    // requests before it.
    hide: () => !isSimulatingComputation && hideModal(),
    confirm,
    reasons,
    isSimulatingComputation,
  };
}
