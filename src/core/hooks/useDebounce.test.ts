import { debounce } from './useDebounce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['by default', undefined, ['c']],
  ['leading and trailing', { leading: true }, ['a', 'c']],
  ['leading only', { leading: true, trailing: false }, ['a']],
])('of three quick calls, %s, runs %p', (_, options, expected) => {
  const calls: string[] = [];
  const debounced = debounce((text: string) => void calls.push(text), 200, options);
  for (const text of ['a', 'b', 'c']) {
    debounced(text);
    jest.advanceTimersByTime(199);
  }
  jest.advanceTimersByTime(1);
  expect(calls).toEqual(expected);

  debounced('d');
  debounced.cancel();
  jest.advanceTimersByTime(500);
  expect(calls).toEqual(options?.leading ? [...expected, 'd'] : expected);
});
