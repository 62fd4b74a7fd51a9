import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { renderInKit } from '~/test/renderInKit';
import { ProgressionBar } from './ProgressionBar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function expectShift(translateX: string) {
  const [fill] = screen.UNSAFE_getAllByType(View).reverse();
  expect(getAnimatedStyle(fill)).toMatchObject({ transform: [{ translateX }] });
}

it('fills from empty to its first value, and moves on from there', () => {
  renderInKit(<ProgressionBar progressionValue={100} animated />);
  expectShift('-100%');
  act(() => jest.advanceTimersByTime(250));
  expectShift('0%');

  screen.rerender(<ProgressionBar progressionValue={40} animated />);
  expectShift('0%');
  act(() => jest.advanceTimersByTime(250));
  expectShift('-60%');
});
