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

it.each([
  ['Minutes', '7', { hours: 1, minutes: 7 }, '07'],
  ['Minutes', '', { hours: 1 }, '01'],
  ['Seconds', '60', { hours: 1, minutes: 5, seconds: 59 }, '59'],
  ['Hours', '60', { hours: 60, minutes: 5 }, '60'],
])('%s typed as "%s" give %p', (field, text, expected, shown) => {
  renderInKit(<Duration />);
  fireEvent.changeText(screen.getByLabelText(field), text);
  expect(values).toEqual(expected);
  expect(screen.getByText(shown, { includeHiddenElements: true })).toBeTruthy();
});

it('refuses anything but digits until the next valid text', () => {
  renderInKit(<Duration />);
  fireEvent.changeText(screen.getByLabelText('Minutes'), '-');
  expect(values).toEqual({ hours: 1, minutes: 5 });
  expect(screen.getByRole('alert')).toHaveTextContent('Incorrect input value');

  fireEvent.changeText(screen.getByLabelText('Minutes'), '6');
  expect(screen.getByRole('alert')).toHaveTextContent('Too long');
});
