/*
 * Lets days be toggled in a month calendar and hands the chosen ones to the caller on
 * confirmation. The dialog owns the list of days, and the calendar in it reports a new list on
 * each press. Days before today are filtered out while drawing and once more on confirming, as
 * midnight may pass in between. The month shown decides for which days the planned events are
 * asked.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Calendar } from '~/app/atoms/Calendar/Calendar';
import { CalendarDay } from '~/app/atoms/Calendar/CalendarDay';
import { useMarkedDates } from '~/app/atoms/Calendar/useMarkedDates';
import { PickerModal } from '~/app/atoms/PickerModal/PickerModal';
import { dateService } from '~/core/dates/dateService';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import { usePlannerViewContext } from '../PlannerViewContext';
import { useAppPlannedEvents, usePlannerPlannedEventsConfig } from '../usePlannedEvents';

type MultipleDatePickerModalProps = {
  opened: boolean;
  /** All days are "yyyy-MM-dd". */
  onSubmit: (days: string[]) => void;
  isSubmitting: boolean;
  onCancel: () => void;
  minCalendarDate: string;
  maxCalendarDate: string;
};

/** Lets the user choose days. It begins with the day that the planner shows, and later with none. */
export function MultipleDatePickerModal({
  opened,
  onSubmit,
  isSubmitting,
  onCancel,
  minCalendarDate,
  maxCalendarDate,
}: MultipleDatePickerModalProps) {
  const { i18n } = useLingui();
  const { plannerSelectedDay } = usePlannerViewContext();
  // The planner's day counts on the first render alone: if it changes later, the choice here stays
  // as it is.
  const [chosenDays, setDays] = useState([plannerSelectedDay]);
  /** The button that owns the dialog may have been there since yesterday. */
  const getDays = () => chosenDays.filter(day => day >= dateService.getToday());
  const days = getDays();

  function submit() {
    // Filtered afresh, since the last render may date from before midnight. If 2026-03-10 was the
    // only choice and it is now 2026-03-11, the list is empty and onSubmit isn't called.
    const daysToCome = getDays();
    if (daysToCome.length > 0) onSubmit(daysToCome);
    // Emptied without waiting for the outcome, so a dialog that stays open after a failure has
    // nothing chosen and its confirm button is disabled.
    setDays([]);
  }
  function cancel() {
    setDays([]);
    onCancel();
  }

  return (
    <PickerModal
      opened={opened}
      onSubmit={submit}
      isSubmitting={isSubmitting}
      onCancel={cancel}
      disabledConfirmButton={days.length === 0}
    >
      <MultipleCalendarDatePicker
        minCalendarDate={minCalendarDate}
        maxCalendarDate={maxCalendarDate}
        selectedCalendarDateList={days}
        onCalendarDateListChange={setDays}
      />
      <Hint>{i18n._('You can select several dates then click on confirm')}</Hint>
    </PickerModal>
  );
}

type MultipleCalendarDatePickerProps = {
  minCalendarDate: string;
  maxCalendarDate: string;
  selectedCalendarDateList: string[];
  onCalendarDateListChange: (days: string[]) => void;
};

/** A month that also shows what is planned already. */
function MultipleCalendarDatePicker({
  minCalendarDate,
  maxCalendarDate,
  selectedCalendarDateList: days,
  onCalendarDateListChange,
}: MultipleCalendarDatePickerProps) {
  const today = useRerenderOnDayChange();
  // The first day counts only for the initial month. The hook keeps the month in its state, and
  // onMonthChange moves it from then on.
  const { plannerEventsMinDay, plannerEventsMaxDay, setFocusedMonthStartDate } = usePlannerPlannedEventsConfig(days[0]);
  const { daysWithEvent = NO_DAYS } = useAppPlannedEvents(plannerEventsMinDay, plannerEventsMaxDay, {
    fetchPolicy: 'cache-first',
  });
  const { markedDates } = useMarkedDates({ eventsCalendarDates: daysWithEvent, selectedCalendarDate: days[0] });

  function toggle(day: string) {
    // With 10 March chosen, pressing the 12th gives both days, and pressing the 10th again leaves
    // the 12th. New days go to the end, so the list is in the order of the presses and not of the
    // dates.
    onCalendarDateListChange(days.includes(day) ? days.filter(other => other !== day) : [...days, day]);
  }

  // Because of that order, a sorted copy finds the earliest day to show. Sorting as text works, as
  // "yyyy-MM-dd" puts the year first and pads with zeros.
  return (
    <Calendar
      colorVariant="overModal"
      current={[...days].sort()[0] ?? today}
      minCalendarDate={minCalendarDate}
      maxCalendarDate={maxCalendarDate}
      markedDates={markedDates}
      onDayPress={({ dateString }) => toggle(dateString)}
      onMonthChange={setFocusedMonthStartDate}
      dayComponent={day => (
        <CalendarDay
          {...day}
          isMultiSelect
          isResponsive
          hasContentSelected={days.includes(day.date.dateString)}
          colorVariant="overModal"
        />
      )}
    />
  );
}

/**
 * Shared, so that the default is the same array on each render; a literal in its place would be a
 * new one every time.
 */
const NO_DAYS: readonly string[] = [];

const Hint = styled(AppText)`
  margin: ${({ theme }) => theme.margins.x4}px;
  color: ${({ theme }) => theme.colors.text.modal};
  text-align: center;
`;
