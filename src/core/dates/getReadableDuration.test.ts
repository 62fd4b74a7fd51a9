import { getReadableDuration } from './getReadableDuration';

it.each([
  [45, '45 s'],
  [90, '2 min'],
  [3600, '1h'],
  [3900, '1h05'],
  [5400, '1h30'],
  [7180, '2h'],
])('%i seconds read "%s"', (seconds, text) => {
  expect(getReadableDuration(seconds)).toBe(text);
});
