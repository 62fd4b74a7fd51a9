import { useLingui } from '@lingui/react';
import { format } from 'date-fns';
import { useState } from 'react';
import { AlertDialog } from '~/app/atoms/AlertHost/AlertDialog';
import { TimeField } from './TimeField.web';
import type { AndroidTimePickerProps } from './types';

export function AndroidTimePicker({ initialValue, onSubmit, onCancel }: AndroidTimePickerProps) {
  const { i18n } = useLingui();
  const [time, setTime] = useState(() => format(initialValue, 'HH:mm'));
  return (
    <AlertDialog
      title={i18n._('Choose a time')}
      buttons={[
        { text: i18n._('Cancel'), style: 'cancel', onPress: onCancel },
        { text: i18n._('OK'), onPress: () => onSubmit(time) },
      ]}
      onButtonPress={button => button.onPress?.()}
      onRequestClose={onCancel}
    >
      <TimeField width="100%" initialValue={time} onChange={setTime} />
    </AlertDialog>
  );
}
