import { storage } from '~/platform/storage';

afterEach(() => storage.clear());
