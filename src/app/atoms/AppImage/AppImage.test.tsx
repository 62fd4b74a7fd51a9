import { fireEvent, screen } from '@testing-library/react-native';
import { driveAppState } from '~/test/driveAppState';
import { renderInKit } from '~/test/renderInKit';
import { AppImage } from './AppImage';

afterEach(() => jest.restoreAllMocks());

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
