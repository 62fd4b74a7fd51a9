import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { renderInKit } from '~/test/renderInKit';
import { ComponentPresentationTooltip } from './ComponentPresentationTooltip';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Opens a page whose button lies at `y` in a window of 1334 px, and lets all waiting end. */
async function openPage({ y = 0, scrollToPosition }: { y?: number; scrollToPosition?: (y: number) => void } = {}) {
  renderInKit(
    <ComponentPresentationTooltip
      persistedToolTipKey={AsyncStorageKey.hasAlreadySeenStartSessionTooltip}
      tipMessage="Start here"
      scrollToPosition={scrollToPosition}
    >
      <Text>Start</Text>
    </ComponentPresentationTooltip>,
  );
  for (const { instance } of screen.UNSAFE_getAllByType(View)) {
    instance.measureInWindow.mockImplementation((report: (...place: number[]) => void) => report(16, y, 300, 56));
  }
  // The stored value is read first.
  await act(() => jest.advanceTimersByTimeAsync(0));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

it('shows until it is closed, and never again', async () => {
  await openPage();
  expect(screen.getByText('Start here')).toBeVisible();

  fireEvent.press(screen.getByTestId('atom.tooltip.close_button'));
  expect(screen.queryByText('Start here')).toBeNull();

  screen.unmount();
  const scrollToPosition = jest.fn();
  await openPage({ scrollToPosition });
  expect(screen.getByText('Start')).toBeVisible();
  expect(screen.queryByText('Start here')).toBeNull();
  expect(scrollToPosition).not.toHaveBeenCalled();
});

it.each([
  [667, 222],
  [200, 200],
])('asks once to scroll a component at %i px to %i px', async (y, position) => {
  const scrollToPosition = jest.fn();
  await openPage({ y, scrollToPosition });
  expect(scrollToPosition.mock.calls).toEqual([[expect.closeTo(position, 0)]]);
  expect(screen.getByText('Start here')).toBeVisible();
});
