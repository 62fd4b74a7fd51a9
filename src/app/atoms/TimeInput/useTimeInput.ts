import { useLingui } from '@lingui/react';
import { type Dispatch, type SetStateAction, useState } from 'react';
import type { TimeValues } from '~/core/dates/timeValues';
import { toLatinDigits } from '~/core/utils/text';

/** A field that is missing was left empty. */
export type PartialTimeValues = Partial<TimeValues>;
export type SetTimeValues = Dispatch<SetStateAction<PartialTimeValues | undefined>>;

const ONE_OR_TWO_DIGITS = /^\d\d?$/;

export function useTimeInput(setTimeValues: SetTimeValues) {
  const { i18n } = useLingui();
  const [inputErrorLabel, setInputErrorLabel] = useState('');

  const createChangeHandler =
    (field: keyof TimeValues, highest = 99) =>
    (typed: string) => {
      const text = toLatinDigits(typed);
      if (text && !ONE_OR_TWO_DIGITS.test(text)) {
        setInputErrorLabel(i18n._('Incorrect input value'));
        return;
      }
      setInputErrorLabel('');
      setTimeValues(values => {
        const { [field]: _, ...others } = values ?? {};
        return text ? { ...others, [field]: Math.min(Number(text), highest) } : others;
      });
    };

  return {
    inputErrorLabel,
    setInputErrorLabel,
    onHoursTextChange: createChangeHandler('hours'),
    onMinutesTextChange: createChangeHandler('minutes', 59),
    onSecondTextChange: createChangeHandler('seconds', 59),
  };
}
