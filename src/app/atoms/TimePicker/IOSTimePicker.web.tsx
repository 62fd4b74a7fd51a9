import { format } from 'date-fns';
import { TimeField } from './TimeField.web';
import type { IOSTimePickerProps } from './types';

export function IOSTimePicker({ width, initialValue, onTimeChange }: IOSTimePickerProps) {
  return <TimeField width={width} initialValue={format(initialValue, 'HH:mm')} onChange={onTimeChange} />;
}
