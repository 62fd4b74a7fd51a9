import { useInlineCalendar } from '~/app/atoms/InlineCalendar/useInlineCalendar';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useDateRefreshedToTodayState } from '~/core/dates/useDateRefreshedToTodayState';

const DAY_COUNT = 7;

/** The day whose measurements are shown, out of a week that ends today or on a day of the user's choice. */
export function useBodyEvolutionDateSelection() {
  const [lastOfDisplayedDays, setLastOfDisplayedDays] = useDateRefreshedToTodayState();
  const calendar = useInlineCalendar(lastOfDisplayedDays, DAY_COUNT);
  const { isModalVisible, showModal, hideModal } = useModal();

  function onSubmit(day: string) {
    setLastOfDisplayedDays(day);
    calendar.setInlineCalendarSelectedDate(day);
    hideModal();
  }

  return {
    ...calendar,
    lastOfDisplayedDays,
    isDatePickerModalVisible: isModalVisible,
    showDatePickerModal: showModal,
    hideDatePickerModal: hideModal,
    onSubmit,
  };
}
