import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useTheme } from 'styled-components/native';
import { type BodyPartKey, getBodyPartLabel, getBodyPartTextColor, METRICS_MAPPER } from './bodyParts';
import { localizeNumber } from './bodyValues';

const MAX_MEASUREMENT_VALUE = 999.9;
const MEASUREMENT_VALUE_REGEX = /^\d*\.?\d*$/;
const TWO_DECIMAL_MEASUREMENT_VALUE_REGEX = /^\d*\.\d{2}$/;

/** "999.9" */
export const LONGEST_MEASUREMENT = 5;

type Value = number | null | undefined;

const toText = (value: Value) => (value ? String(value) : '');
const toValue = (text: string) => Number.parseFloat(text) || null;

/** A field for one body part: takes what is typed as far as it is a measurement, with one decimal. */
export function useDataInput(bodyPart: BodyPartKey, defaultValue: Value) {
  const { i18n } = useLingui();
  const theme = useTheme();
  const [text, setText] = useState(() => toText(defaultValue));
  const [hasError, setHasError] = useState(false);

  const [lastDefaultValue, setLastDefaultValue] = useState(defaultValue);
  if (defaultValue !== lastDefaultValue) {
    setLastDefaultValue(defaultValue);
    // The owner may hand back what was typed: a "72." must not lose its point.
    if (toValue(text) !== (defaultValue || null)) setText(toText(defaultValue));
  }

  function keep(typed: string) {
    if (!typed) return '';
    const isMeasurement = MEASUREMENT_VALUE_REGEX.test(typed);
    if (isMeasurement && TWO_DECIMAL_MEASUREMENT_VALUE_REGEX.test(typed)) return text;
    setHasError(!isMeasurement);
    return isMeasurement && Number(typed) > MAX_MEASUREMENT_VALUE ? String(MAX_MEASUREMENT_VALUE) : typed;
  }

  return {
    label: getBodyPartLabel(bodyPart),
    labelColor: getBodyPartTextColor(bodyPart, theme),
    metrics: METRICS_MAPPER[bodyPart],
    bodyPartValue: toValue(text),
    bodyPartTextInputValue: localizeNumber(text),
    /** Gives the value of the text that the field has then. */
    onChangeText(typed: string) {
      const kept = keep(typed.replace(',', '.'));
      setText(kept);
      return toValue(kept);
    },
    inputError: hasError ? i18n._('Invalid measurement value') : null,
    clearError() {
      setText(toText(defaultValue));
      setHasError(false);
    },
  };
}
