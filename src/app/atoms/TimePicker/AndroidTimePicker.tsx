import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { format } from 'date-fns';
import { useEffect, useEffectEvent } from 'react';
import type { AndroidTimePickerProps } from './types';

/** The system's time dialog, open as long as this is mounted. */
export function AndroidTimePicker({ initialValue, onSubmit, onCancel }: AndroidTimePickerProps) {
  const open = useEffectEvent((isMounted: () => boolean) =>
    DateTimePickerAndroid.open({
      mode: 'time',
      value: initialValue,
      onValueChange: (_, date) => onSubmit(format(date, 'HH:mm')),
      // Unmounting dismisses it too, which is no answer of the user's.
      onDismiss: () => isMounted() && onCancel(),
    }),
  );

  useEffect(() => {
    let isMounted = true;
    open(() => isMounted);
    return () => {
      isMounted = false;
      void DateTimePickerAndroid.dismiss('time');
    };
  }, []);

  return null;
}
