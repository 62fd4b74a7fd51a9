import { configure } from '@testing-library/react-native';
import { storage } from '~/platform/storage';

afterEach(() => storage.clear());

// The back end answers within the test's own process, which may have to share its machine.
configure({ asyncUtilTimeout: 10_000 });

// It also answers while a test waits for nothing: what that draws needs no `act`.
beforeAll(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

// What a test has left waiting must not hold its process back.
const { setTimeout: startTimeout } = globalThis;
Object.assign(globalThis, {
  setTimeout(...options: Parameters<typeof startTimeout>) {
    const timer = startTimeout(...options);
    timer.unref();
    return timer;
  },
});
