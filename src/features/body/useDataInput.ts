import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useTheme } from 'styled-components/native';
import { toLatinDigits } from '~/core/utils/text';
import { type BodyPartKey, getBodyPartLabel, getBodyPartTextColor, METRICS_MAPPER } from './bodyParts';
import { localizeNumber } from './bodyValues';

const MAX_MEASUREMENT_VALUE = 999.9;
/** Ours and the Arabic one. */
const DECIMAL_COMMA = /[,\u066b]/;
const MEASUREMENT_VALUE_REGEX = /^\d*\.?\d*$/;
const TWO_DECIMAL_MEASUREMENT_VALUE_REGEX = /^\d*\.\d{2}$/;

/** "999.9" */
export const LONGEST_MEASUREMENT = 5;

type Value = number | null | undefined;

const toText = (value: Value) => (value ? String(value) : '');
/** NaN for what is no measurement: the field may show it, but nobody saves it. */
const toValue = (text: string) => (MEASUREMENT_VALUE_REGEX.test(text) ? Number.parseFloat(text) || null : Number.NaN);

/** A field for one body part: takes what is typed as far as it is a measurement, with one decimal. */
export function useDataInput(bodyPart: BodyPartKey, defaultValue: Value) {
  const { i18n } = useLingui();
  const theme = useTheme();
  const [text, setText] = useState(() => toText(defaultValue));
  const [hasError, setHasError] = useState(false);

  const [lastDefaultValue, setLastDefaultValue] = useState(defaultValue);
  if (!Object.is(defaultValue, lastDefaultValue)) {
    setLastDefaultValue(defaultValue);
    // What was typed stays: the owner may hand it back, where a "72." must not lose its point, or hear late from the server.
    if (toValue(text) === toValue(toText(lastDefaultValue))) setText(toText(defaultValue));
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
      const kept = keep(toLatinDigits(typed).replace(DECIMAL_COMMA, '.'));
      setText(kept);
      return toValue(kept);
    },
    inputError: hasError ? i18n._('Invalid measurement value') : null,
  };
}
