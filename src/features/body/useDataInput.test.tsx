import { act, renderHook } from '@testing-library/react-native';
import { Kit } from '~/test/renderInKit';
import { useDataInput } from './useDataInput';

const openField = (defaultValue: number | null = null) =>
  renderHook((value: number | null) => useDataInput('weight', value), { wrapper: Kit, initialProps: defaultValue });

it.each<[typed: string[], shown: string, value: number | null, isRefused?: boolean]>([
  [['72,5'], '72.5', 72.5],
  // In Arabic and Persian digits.
  [['\u0667\u06f2\u066b\u0665'], '72.5', 72.5],
  [['72.3', '72.35'], '72.3', 72.3],
  [['1000'], '999.9', 999.9],
  [['0'], '0', null],
  [['.'], '.', null],
  [['1,2,3'], '1.2,3', Number.NaN, true],
  // Only a measurement takes the error away.
  [['1,2,3', ''], '', null, true],
  [['1,2,3', '', '7'], '7', 7],
])('typing %p leaves "%s"', (typed, shown, value, isRefused = false) => {
  const { result } = openField();
  let reported: number | null = null;
  for (const text of typed) {
    act(() => {
      reported = result.current.onChangeText(text);
    });
  }
  expect(result.current).toMatchObject({ bodyPartTextInputValue: shown, bodyPartValue: value });
  expect(reported).toBe(value);
  expect(result.current.inputError !== null).toBe(isRefused);
});

it('keeps what is being typed when its owner hands the value back, and follows another value', () => {
  const { result, rerender } = openField(71);
  act(() => void result.current.onChangeText('72.'));
  rerender(72);
  expect(result.current.bodyPartTextInputValue).toBe('72.');
  rerender(80);
  expect(result.current.bodyPartTextInputValue).toBe('80');
});

it('keeps what is being typed when another value comes from the server', () => {
  const { result, rerender } = openField(75);
  act(() => void result.current.onChangeText('7'));
  rerender(75.5);
  expect(result.current.bodyPartTextInputValue).toBe('7');
});
