import { configure } from '@testing-library/react-native';
import { storage } from '~/platform/storage';

afterEach(() => storage.clear());

// The back end answers within the test's own process, which may have to share its machine.
configure({ asyncUtilTimeout: 10_000 });

// It also answers while a test waits for nothing: what that draws needs no `act`.
beforeAll(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});
