/*
 * Lets the user pick a new day for one event and sends the move. The month shown in the picker is
 * reported to the hook that gives the range of planned days, and the days with events found in
 * that range go back to the picker as marks. A submitted day goes through move, which passes the
 * changed days on to the planner and closes the dialog.
 */
import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { SingleDatePickerModal } from '~/app/atoms/SingleDatePickerModal/SingleDatePickerModal';
import { useChange } from '~/core/client/useChange';
import { dateService } from '~/core/dates/dateService';
import { useIsStillOpen } from '~/navigation/useIsStillOpen';
import { refusedAs, updatePlannerEventMutation } from '../documents';
import { getLastPlannableDay } from '../planning/AddEventModal';
import { useFollowPlannerChange } from '../useFollowPlannerChange';
import { useAppPlannedEvents, usePlannerPlannedEventsConfig } from '../usePlannedEvents';

type RescheduleModalProps = {
  eventId: string;
  /** "yyyy-MM-dd" */
  eventCalendarDate: string;
  isOpened: boolean;
  close: () => void;
};

/** Moves an event to another day. */
export function RescheduleModal({ eventId, eventCalendarDate, isOpened, close }: RescheduleModalProps) {
  const { i18n } = useLingui();
  const [updateEvent, { isLoading: isUpdating }] = useChange(
    updatePlannerEventMutation,
    refusedAs('planner event update'),
  );
  const followChange = useFollowPlannerChange();
  const isStillOpen = useIsStillOpen(isOpened);
  const { plannerEventsMinDay, plannerEventsMaxDay, setFocusedMonthStartDate } =
    usePlannerPlannedEventsConfig(eventCalendarDate);
  const { daysWithEvent } = useAppPlannedEvents(plannerEventsMinDay, plannerEventsMaxDay, {
    fetchPolicy: 'cache-first',
  });

  // Submitting the event's own day sends nothing and just closes. Without data the move is neither
  // followed nor logged, yet the dialog still closes.
  async function move(day: string) {
    if (day !== eventCalendarDate) {
      const { data } = await updateEvent({ input: { eventId, day } });
      if (data) {
        followChange(data.updatePlannerEvent.updatedDays);
        void analytics.logRescheduleEvent();
      }
    }
    // Asked only after the request, since the dialog may have been closed while it ran. The
    // parent's close is shared by each later dialog, so a late call could shut a newer one.
    if (isStillOpen()) close();
  }

  // The earliest day is today, so a missed event begins on a day that lies before the minimum.
  return (
    <SingleDatePickerModal
      opened={isOpened}
      submitLabel={i18n._('Reschedule')}
      initialCalendarDate={eventCalendarDate}
      minCalendarDate={dateService.getToday()}
      maxCalendarDate={getLastPlannableDay()}
      daysWithEvent={daysWithEvent}
      onCalendarMonthChange={setFocusedMonthStartDate}
      onSubmit={move}
      onCancel={close}
      isSubmitting={isUpdating}
    />
  );
}
