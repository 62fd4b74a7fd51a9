import './phoneGlobals';
import 'react-native-gesture-handler/jestSetup';
import { AppState } from 'react-native';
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

setUpTests();

// The toolkit's stand-in has a function here, so that the app would never count as being in the foreground.
Object.assign(AppState, { currentState: 'active' });
