import './phoneGlobals';
import 'react-native-gesture-handler/jestSetup';
import { AppState, Platform } from 'react-native';
import { setUpTests } from 'react-native-reanimated';

jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

/** The phone's key-value store, in memory. */
jest.mock('expo-sqlite/kv-store', () => {
  const values = new Map<string, string>();
  return {
    __esModule: true,
    default: {
      getItem: async (key: string) => values.get(key) ?? null,
      setItem: async (key: string, value: string) => void values.set(key, value),
      removeItem: async (key: string) => void values.delete(key),
      getAllKeys: async () => [...values.keys()],
      clear: async () => values.clear(),
    },
  };
});

/** Who is signed in is up to the test. */
jest.mock('~/platform/identity', () => ({ identity: jest.requireActual('./identity').identity }));

/** Drawn by the app, as in the browser, so that a test reads and presses them. */
jest.mock('~/platform/alert', () => jest.requireActual('~/platform/alert/index.web'));

/** They open at once, as on Android. */
jest.mock('~/app/atoms/Modal/useDialogTurn', () => jest.requireActual('~/app/atoms/Modal/useDialogTurn.ts'));

/** Moved on by the test. */
jest.mock('~/platform/downloads', () => ({ downloads: jest.requireActual('./downloads').downloads }));

/** None, as in the browser. */
jest.mock('~/platform/cast', () => jest.requireActual('~/platform/cast/index.web'));

/** A camera that shows nothing. Calls between devices are for the journeys. */
jest.mock('~/platform/calls', () => jest.requireActual('./calls'));

// The tests' preset pretends to be Expo Go, which lacks much of what the app uses.
jest.mock('expo/src/environment/ExpoGo', () => ({ isRunningInExpoGo: () => false }));

// These packages bring no stand-in of their own.
jest.mock('expo-notifications/build/NotificationChannelManager', () => ({
  __esModule: true,
  default: { setNotificationChannelAsync: async () => null },
}));
jest.mock('expo-notifications/build/NotificationChannelGroupManager', () => ({ __esModule: true, default: {} }));
jest.mock('expo-notifications/build/NotificationPermissionsModule', () => {
  const denied = async () => ({ status: 'denied', granted: false, canAskAgain: false, expires: 'never' });
  return { __esModule: true, default: { getPermissionsAsync: denied, requestPermissionsAsync: denied } };
});
jest.mock('expo-notifications/build/NotificationScheduler', () => ({
  __esModule: true,
  default: {
    getAllScheduledNotificationsAsync: async () => [],
    scheduleNotificationAsync: async (identifier: string) => identifier,
    cancelScheduledNotificationAsync: async () => {},
  },
}));
jest.mock('react-native-view-shot', () => ({ captureRef: async () => 'file:///capture.png' }));
jest.mock('expo-media-library', () => ({
  Asset: { create: async () => ({}) },
  requestPermissionsAsync: async () => ({ granted: true }),
}));
jest.mock('react-native-share', () => ({ open: async () => ({ success: true, message: '' }) }));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-video', () => ({ useVideoPlayer: () => ({}), VideoView: 'VideoView' }));
jest.mock('expo-sensors', () => ({
  Accelerometer: { setUpdateInterval() {}, addListener: () => ({ remove() {} }) },
}));
jest.mock('expo-audio', () => ({ createAudioPlayer: () => ({}), setAudioModeAsync: async () => {} }));

setUpTests();

// The toolkit's stand-in has a function here, so that the app would never count as being in the foreground.
Object.assign(AppState, { currentState: 'active' });

// Its stand-in is of version 1000, for which packages take their oldest ways.
const { version } = jest.requireActual('react-native/package.json');
const [major, minor, patch] = version.split('.').map(Number);
Object.assign(Platform.constants.reactNativeVersion, { major, minor, patch });
