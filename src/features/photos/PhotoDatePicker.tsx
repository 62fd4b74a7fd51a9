import type { ComponentProps } from 'react';
import { SingleDatePickerModal } from '~/app/atoms/SingleDatePickerModal/SingleDatePickerModal';
import { useDateRefreshedToTodayState } from '~/core/dates/useDateRefreshedToTodayState';

type PhotoDatePickerProps = Omit<ComponentProps<typeof SingleDatePickerModal>, 'opened' | 'maxCalendarDate'>;

/** Asks when a photo was taken. Drawn only while it asks, so that it begins with the photo's day each time. */
export function PhotoDatePicker(props: PhotoDatePickerProps) {
  const [today] = useDateRefreshedToTodayState();
  return <SingleDatePickerModal opened {...props} maxCalendarDate={today} />;
}
