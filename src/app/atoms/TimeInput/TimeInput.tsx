import { useLingui } from '@lingui/react';
import type { StyleProp, TextStyle } from 'react-native';
import styled from 'styled-components/native';
import { ErrorText } from '~/app/atoms/ErrorText/ErrorText';
import { os } from '~/platform/os';
import { TimeRow } from './TimeRow';
import { TwoDigitTimeInputZone } from './TwoDigitTimeInputZone';
import { type PartialTimeValues, type SetTimeValues, useTimeInput } from './useTimeInput';

type TimeInputProps = {
  timeValues?: PartialTimeValues;
  setTimeValues: SetTimeValues;
  format: 'HH:mm' | 'HH:mm:ss';
  unitStyle?: StyleProp<TextStyle>;
  /** The owner's complaint. One about what was typed goes first. */
  errorLabel?: string;
  onInputPress?: () => void;
};

/** A duration typed as hours, minutes and perhaps seconds. */
export function TimeInput({
  timeValues = {},
  setTimeValues,
  format,
  unitStyle,
  errorLabel,
  onInputPress,
}: TimeInputProps) {
  const { i18n } = useLingui();
  const input = useTimeInput(setTimeValues);
  const shownError = input.inputErrorLabel || errorLabel;

  const hours = {
    field: 'hours',
    label: i18n._('Hours'),
    unit: i18n._('h'),
    onChangeText: input.onHoursTextChange,
  } as const;
  const minutes = {
    field: 'minutes',
    label: i18n._('Minutes'),
    unit: i18n._('min'),
    onChangeText: input.onMinutesTextChange,
  } as const;
  const seconds = {
    field: 'seconds',
    label: i18n._('Seconds'),
    unit: i18n._('key.abbreviation.seconds'),
    onChangeText: input.onSecondTextChange,
  } as const;
  const zones = format === 'HH:mm' ? [hours, minutes] : [hours, minutes, seconds];

  return (
    <>
      <Zones
        unitStyle={unitStyle}
        parts={zones.map(({ field, label, unit, onChangeText }) => ({
          unit,
          digits: (
            <TwoDigitTimeInputZone
              accessibilityLabel={label}
              value={timeValues[field]?.toString() ?? ''}
              onChangeText={onChangeText}
              isAutoFocus={field === 'minutes' && os === 'ios'}
              onInputPress={onInputPress}
            />
          ),
        }))}
      />
      {!!shownError && <Complaint>{shownError}</Complaint>}
    </>
  );
}

const Zones = styled(TimeRow)`
  margin-bottom: ${({ theme }) => theme.margins.x6}px;
`;

const Complaint = styled(ErrorText)`
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
`;
