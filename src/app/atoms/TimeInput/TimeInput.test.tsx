import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { renderInKit } from '~/test/renderInKit';
import { TimeInput } from './TimeInput';
import type { PartialTimeValues } from './useTimeInput';

let values: PartialTimeValues | undefined;

function Duration() {
  const [timeValues, setTimeValues] = useState<PartialTimeValues | undefined>({ hours: 1, minutes: 5 });
  values = timeValues;
  return <TimeInput format="HH:mm:ss" timeValues={timeValues} setTimeValues={setTimeValues} errorLabel="Too long" />;
}

/** Screen readers press the digits, and the keyboard types into the field below them. */
function type(name: string, text: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  fireEvent.changeText(screen.getAllByLabelText(name)[0], text);
}

it.each([
  ['Minutes', '7', { hours: 1, minutes: 7 }, '07'],
  ['Minutes', '', { hours: 1 }, '00'],
  ['Seconds', '60', { hours: 1, minutes: 5, seconds: 59 }, '59'],
  ['Hours', '60', { hours: 60, minutes: 5 }, '60'],
  ['Minutes', '\u0661\u06f2', { hours: 1, minutes: 12 }, '12'],
])('%s typed as "%s" give %p', (field, text, expected, shown) => {
  renderInKit(<Duration />);
  type(field, text);
  expect(values).toEqual(expected);
  expect(screen.getByRole('button', { name: field })).toHaveAccessibilityValue({ text: shown });
});

it('refuses anything but digits until the next valid text', () => {
  renderInKit(<Duration />);
  type('Minutes', '-');
  expect(values).toEqual({ hours: 1, minutes: 5 });
  expect(screen.getByRole('alert')).toHaveTextContent('Incorrect input value');

  type('Minutes', '6');
  expect(screen.getByRole('alert')).toHaveTextContent('Too long');
});
