import { act, renderHook, screen, userEvent } from '@testing-library/react-native';
import { renderInKit } from '~/test/renderInKit';
import { getLastNDays, useInlineCalendar } from './useInlineCalendar';
import { WeeklyInlineCalendar } from './WeeklyInlineCalendar';

it.each([
  ['2024-03-02', 7, '2024-02-25'],
  ['2024-03-02', 1, '2024-03-02'],
  // In zones with summer time, one day in between has 23 hours or 25.
  ['2026-04-01', 21, '2026-03-12'],
  ['2026-10-26', 3, '2026-10-24'],
])('ending on %s, %i days begin on %s', (lastDay, count, firstDay) => {
  const days = getLastNDays(lastDay, count);
  expect(days).toHaveLength(count);
  expect([days[0], days.at(-1)]).toEqual([firstDay, lastDay]);
  expect(new Set(days).size).toBe(count);
});

it('chooses the last day again when another one is given', () => {
  const { result, rerender } = renderHook(({ lastDay }: { lastDay: string }) => useInlineCalendar(lastDay, 7), {
    initialProps: { lastDay: '2024-03-02' },
  });
  act(() => result.current.setInlineCalendarSelectedDate('2024-02-29'));
  expect(result.current.inlineCalendarSelectedDate).toBe('2024-02-29');
  rerender({ lastDay: '2024-03-03' });
  expect(result.current.inlineCalendarSelectedDate).toBe('2024-03-03');
});

it('chooses a day of the row, but not in a disabled row', async () => {
  const setSelectedCalendarDate = jest.fn();
  const row = {
    days: ['2024-03-01', '2024-03-02'],
    selectedCalendarDate: '2024-03-02',
    setSelectedCalendarDate,
    topLabelFormatPattern: 'iii',
  };
  const { rerender } = renderInKit(<WeeklyInlineCalendar {...row} />);
  expect(screen.getByRole('radio', { name: 'Sat 02' })).toBeChecked();
  await userEvent.press(screen.getByText('Fri'));
  expect(setSelectedCalendarDate.mock.calls).toEqual([['2024-03-01']]);

  rerender(<WeeklyInlineCalendar {...row} disabled />);
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  await userEvent.press(screen.getByText('Fri'));
  expect(setSelectedCalendarDate).toHaveBeenCalledTimes(1);
});
