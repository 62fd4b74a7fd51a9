import { renderHook } from '@testing-library/react-native';
import { useActivityPeriods } from './useActivityPeriods';

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-01-01T12:00:00') }));
afterEach(() => jest.useRealTimers());

it.each([
  ['2024-12-31T12:00:00.000Z', [2025, 2024, 'global']],
  ['2019-03-01T12:00:00.000Z', [2025, 2024, 2023, 2022, 2021, 'global']],
  ['2025-01-01T12:00:00.000Z', [2025]],
  [undefined, [2025]],
])('an account of %s has the periods %j', (userCreatedAt, periods) => {
  expect(renderHook(() => useActivityPeriods({ userCreatedAt })).result.current.periods).toEqual(periods);
});
