import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'jotai';
import { Modal, Text } from 'react-native';
import { ThemeProvider } from 'styled-components/native';
import { lightTheme } from '~/core/theme/lightTheme';
import { SplashScreenModal } from './SplashScreenModal';
import { useHideSplashScreen, useIsSplashScreenHiddenForGood } from './splashScreenState';

let mockOs = 'ios';
jest.mock('~/platform/os', () => ({
  // A getter, so the component sees the system that the running test has chosen.
  get os() {
    return mockOs;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function Navigator() {
  const hide = useHideSplashScreen();
  return <Text onPress={hide}>{useIsSplashScreenHiddenForGood() ? 'uncovered' : 'covered'}</Text>;
}

function start(os: string) {
  mockOs = os;
  render(
    <Provider>
      <ThemeProvider theme={lightTheme}>
        <SplashScreenModal />
        <Navigator />
      </ThemeProvider>
    </Provider>,
  );
}

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const getReady = () => fireEvent.press(screen.getByText('covered'));

it('goes 900 ms after the first screen is ready', () => {
  start('android');
  pass(5000);
  getReady();
  // Passed separately, because the 400 ms timer of the fade starts only when React has rendered
  // the change that comes after the first 500 ms.
  pass(500);
  pass(399);
  expect(screen.getByText('covered')).toBeTruthy();
  pass(1);
  expect(screen.getByText('uncovered')).toBeTruthy();
});

it('goes after 8 seconds when no screen gets ready', () => {
  start('android');
  pass(7999);
  expect(screen.getByText('covered')).toBeTruthy();
  pass(1);
  expect(screen.getByText('uncovered')).toBeTruthy();
});

it('waits on iOS until the system has taken it away', () => {
  start('ios');
  getReady();
  pass(500);
  pass(400);
  const modal = screen.UNSAFE_getByType(Modal);
  expect(modal.props.visible).toBe(false);
  expect(screen.getByText('covered')).toBeTruthy();
  // Called by hand in place of the system's report that the modal is gone.
  act(() => modal.props.onDismiss());
  expect(screen.getByText('uncovered')).toBeTruthy();
});
