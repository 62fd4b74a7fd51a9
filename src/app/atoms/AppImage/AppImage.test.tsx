import { act, fireEvent, screen } from '@testing-library/react-native';
import { driveAppState } from '~/test/driveAppState';
import { renderInKit } from '~/test/renderInKit';
import { AppImage } from './AppImage';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it.each([
  ['starts over after a failure when it may succeed', ['error'], true],
  ['stays when its next source has loaded', ['error', 'load'], false],
])('%s', (_, events, isNew) => {
  const returnToApp = driveAppState();
  renderInKit(<AppImage testID="picture" source="https://halvora.example/squat.webp" />);
  const picture = screen.getByTestId('picture');
  for (const event of events) fireEvent(picture, event, { nativeEvent: {} });
  expect(screen.getByTestId('picture')).toBe(picture);

  returnToApp('active');
  expect(screen.getByTestId('picture') !== picture).toBe(isNew);
});

it('starts over by itself soon after a failure', () => {
  jest.useFakeTimers();
  renderInKit(<AppImage testID="picture" source="https://halvora.example/squat.webp" />);
  for (const seconds of [5, 10]) {
    const picture = screen.getByTestId('picture');
    fireEvent(picture, 'error', { nativeEvent: {} });
    act(() => jest.advanceTimersByTime(seconds * 1000 - 1));
    expect(screen.getByTestId('picture')).toBe(picture);
    act(() => jest.advanceTimersByTime(1));
    expect(screen.getByTestId('picture')).not.toBe(picture);
  }
});
