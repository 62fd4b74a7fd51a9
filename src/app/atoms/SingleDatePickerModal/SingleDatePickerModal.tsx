/*
 * Lets the user choose one day in a calendar inside a modal. A press on a day only stores it in
 * the state, which moves the mark, and the owner hears of it when the modal is confirmed. Until
 * there is a choice, today is marked but cannot be submitted.
 */
import { useState } from 'react';
import styled from 'styled-components/native';
import { Calendar } from '~/app/atoms/Calendar/Calendar';
import { CalendarDay } from '~/app/atoms/Calendar/CalendarDay';
import { useMarkedDates } from '~/app/atoms/Calendar/useMarkedDates';
import { PickerModal } from '~/app/atoms/PickerModal/PickerModal';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';

/**
 * One shared array, because a new `[]` as the default would be a different list on each render.
 */
const NO_DAYS: readonly string[] = [];

type SingleDatePickerModalProps = {
  opened: boolean;
  /** All dates are "yyyy-MM-dd". */
  onSubmit: (calendarDate: string) => void;
  onCancel: () => void;
  title?: string;
  submitLabel?: string;
  /**
   * Read on mount only. A later change has no effect unless the picker gets a new `key`.
   */
  initialCalendarDate?: string;
  /**
   * Giving one also tells the day cells, through `isPastSelectable`, that past days can't be
   * selected.
   */
  minCalendarDate?: string;
  maxCalendarDate?: string;
  daysWithEvent?: readonly string[];
  isSubmitting?: boolean;
  onCalendarMonthChange?: (date: Date) => void;
};

/** Keeps its choice while closed: an owner that edits several things gives each its own picker by `key`. */
export function SingleDatePickerModal({
  onSubmit,
  initialCalendarDate,
  minCalendarDate,
  maxCalendarDate,
  daysWithEvent = NO_DAYS,
  onCalendarMonthChange,
  ...modalProps
}: SingleDatePickerModalProps) {
  const today = useRerenderOnDayChange();
  // Stays undefined without an initial date. Starting it at today instead would enable the confirm
  // button before any press.
  const [chosenDate, setChosenDate] = useState(initialCalendarDate);
  // The fallback to today ends here and never reaches `chosenDate`, so it affects the mark but not
  // what is submitted.
  const { markedDates } = useMarkedDates({
    eventsCalendarDates: daysWithEvent,
    selectedCalendarDate: chosenDate ?? today,
  });

  return (
    <PickerModal
      {...modalProps}
      disabledConfirmButton={!chosenDate}
      onSubmit={() => chosenDate && onSubmit(chosenDate)}
    >
      <Box>
        <Calendar
          colorVariant="overModal"
          current={chosenDate}
          minCalendarDate={minCalendarDate}
          maxCalendarDate={maxCalendarDate}
          markedDates={markedDates}
          onDayPress={({ dateString }) => setChosenDate(dateString)}
          onMonthChange={onCalendarMonthChange}
          dayComponent={day => (
            <CalendarDay {...day} isResponsive isPastSelectable={!minCalendarDate} colorVariant="overModal" />
          )}
        />
      </Box>
    </PickerModal>
  );
}

const Box = styled.View`
  width: 100%;
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
`;
