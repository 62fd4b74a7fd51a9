import { configure } from '@testing-library/react-native';
import { storage } from '~/platform/storage';

afterEach(() => storage.clear());

// The back end answers within the test's own process, which may have to share its machine.
configure({ asyncUtilTimeout: 10_000 });
