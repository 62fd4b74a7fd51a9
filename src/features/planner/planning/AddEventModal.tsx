import { useNavigation } from '@react-navigation/native';
import { addMonths, endOfMonth } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { useNullableProgramContext } from '~/features/programs/ProgramContext';
import { useNullableSessionContext } from '~/features/programs/SessionContext';
import { removePage } from '~/navigation/callingPage';
import { useMarkMySpaceFilled } from '~/navigation/firstScreen/useMarkMySpaceFilled';
import { useIsStillOpen } from '~/navigation/useIsStillOpen';
import type { PlannerEventTypename } from '../plannedDays';
import { MultipleDatePickerModal } from './MultipleDatePickerModal';
import { useAddPlannerEvents } from './useAddPlannerEvents';

/** Contents can be planned until the end of the month after next. */
export const getLastPlannableDay = () => dateService.formatToCalendarDate(endOfMonth(addMonths(new Date(), 2)));

export type AddEventModalProps = {
  contentId: string;
  type: PlannerEventTypename;
  isOpened: boolean;
  closeModal: () => void;
  /** The dialog stays open until it has finished. */
  onEventsPlanned?: () => void | Promise<void>;
  /** For pages that the planner opens to add something: planning leads back there. */
  closesPage?: boolean;
};

/** Asks for the days on which to plan a content, and plans it. A session's video will open that session. */
export function AddEventModal({
  type,
  isOpened,
  closeModal,
  onEventsPlanned,
  closesPage = false,
  contentId,
}: AddEventModalProps) {
  const navigation = useNavigation();
  const isStillOpen = useIsStillOpen(isOpened);
  const { addEventsToPlanner } = useAddPlannerEvents();
  const markMySpaceFilled = useMarkMySpaceFilled();
  const programId = useNullableProgramContext()?.program.id;
  const sessionId = useNullableSessionContext().session?.id;

  const [submit, isSubmitting] = useLoadingCallback(async (days: string[]) => {
    if (!(await addEventsToPlanner({ contentId, programId, sessionId }, type, days))) return;
    markMySpaceFilled();
    await onEventsPlanned?.();
    if (!isStillOpen()) return;
    if (closesPage) removePage(navigation);
    closeModal();
  });

  return (
    <MultipleDatePickerModal
      opened={isOpened}
      onSubmit={submit}
      isSubmitting={isSubmitting}
      onCancel={closeModal}
      minCalendarDate={dateService.getToday()}
      maxCalendarDate={getLastPlannableDay()}
    />
  );
}
