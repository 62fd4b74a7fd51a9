import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useTheme } from 'styled-components/native';
import { MODAL_MAX_WIDTH } from '~/app/atoms/Modal/useModalWidth';
import { PickerModal } from '~/app/atoms/PickerModal/PickerModal';
import { AndroidTimePicker } from '~/app/atoms/TimePicker/AndroidTimePicker';
import { IOSTimePicker } from '~/app/atoms/TimePicker/IOSTimePicker';
import { dateService } from '~/core/dates/dateService';
import { os } from '~/platform/os';

type TimePickerModalProps = {
  opened: boolean;
  /** Times are "HH:mm". */
  onSubmit: (time: string) => void;
  onCancel: () => void;
  isSubmitting?: boolean;
  initialTime: string;
  iOSTitle?: string;
};

/** Asks for a time of day as the system does: with a wheel in a dialog of ours, or with its own dialog. */
export function TimePickerModal({
  opened,
  onSubmit,
  onCancel,
  isSubmitting,
  initialTime,
  iOSTitle,
}: TimePickerModalProps) {
  const { width } = useWindowDimensions();
  const { margins } = useTheme();
  const [pickedTime, setPickedTime] = useState(initialTime);
  const [knownInitialTime, setKnownInitialTime] = useState(initialTime);
  if (knownInitialTime !== initialTime) {
    setKnownInitialTime(initialTime);
    setPickedTime(initialTime);
  }

  if (os === 'android') {
    if (!opened) return null;
    return (
      <AndroidTimePicker
        initialValue={dateService.parseTimeToDate(pickedTime)}
        onSubmit={onSubmit}
        onCancel={onCancel}
      />
    );
  }
  return (
    <PickerModal
      opened={opened}
      title={iOSTitle}
      isSubmitting={isSubmitting}
      onCancel={onCancel}
      onSubmit={() => onSubmit(pickedTime)}
    >
      <IOSTimePicker
        width={Math.min(width, MODAL_MAX_WIDTH) - 2 * margins.x4}
        initialValue={dateService.parseTimeToDate(pickedTime)}
        onTimeChange={setPickedTime}
      />
    </PickerModal>
  );
}
