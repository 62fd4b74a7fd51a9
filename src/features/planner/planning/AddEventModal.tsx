import { addMonths, endOfMonth } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { handleError } from '~/core/errors/handleError';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { useNullableProgramContext } from '~/features/programs/ProgramContext';
import { useNullableSessionContext } from '~/features/programs/SessionContext';
import { useMarkMySpaceFilled } from '~/navigation/firstScreen/useMarkMySpaceFilled';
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
};

/** Asks for the days on which to plan a content, and plans it. A session's video will open that session. */
export function AddEventModal({ type, isOpened, closeModal, onEventsPlanned, contentId }: AddEventModalProps) {
  const { addEventsToPlanner } = useAddPlannerEvents();
  const markMySpaceFilled = useMarkMySpaceFilled();
  const programId = useNullableProgramContext()?.program.id;
  const sessionId = useNullableSessionContext().session?.id;

  const [submit, isSubmitting] = useLoadingCallback(async (days: string[]) => {
    try {
      if (!(await addEventsToPlanner({ contentId, programId, sessionId }, type, days))) return;
      markMySpaceFilled();
      await onEventsPlanned?.();
      closeModal();
    } catch (error) {
      handleError({ record: { error, context: 'planner event creation' }, errorMessageKey: 'UNKNOWN_RETRY' });
    }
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
