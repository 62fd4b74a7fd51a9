import { checkHasImproved, getDiffValue, getDisplayedValue } from './bodyValues';

it.each([
  // From 80 down to 70: a kilogram too far still counts.
  [80, 70, 80, true],
  [80, 70, 69, true],
  [80, 70, 68.9, false],
  [80, 70, 81, false],
  // From 60 up to 65.
  [60, 65, 60, false],
  [60, 65, 65.5, true],
  [60, 65, 65.6, false],
  // To stay.
  [70, 70, 69.9, true],
  [70, 70, 70, true],
  [70, 70, 70.05, false],
  [80, null, 75, false],
  [0, 70, 75, false],
])('from %p to the objective %p, %p is an improvement: %p', (startingPointValue, objectiveValue, currentValue, is) => {
  expect(checkHasImproved({ startingPointValue, objectiveValue, currentValue })).toBe(is);
});

it('shows one decimal, and no difference from an unknown start', () => {
  expect([null, 72.46, 0, -1.26].map(value => getDisplayedValue(value))).toEqual(['_', 72.5, 0, -1.3]);
  expect(getDisplayedValue(-1.26, true)).toBe(1.3);
  expect(getDiffValue({ currentValue: 72, startingPointValue: null })).toBe(0);
});
