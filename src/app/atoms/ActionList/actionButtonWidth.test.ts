import { lightTheme } from '~/core/theme/lightTheme';
import { getActionButtonWidth } from './actionButtonWidth';

it.each([
  [4, 360, 80],
  [5, 360, 80],
  [6, 343, 76.22],
  [5, 390, 60],
])('%i buttons in %i px are %d px wide', (count, listWidth, width) => {
  expect(getActionButtonWidth(count, listWidth, lightTheme)).toBeCloseTo(width, 2);
});
