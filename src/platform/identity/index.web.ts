import { indexedDBLocalPersistence, initializeAuth } from 'firebase/auth';
import { createIdentity } from './createIdentity';

export const identity = createIdentity(app => initializeAuth(app, { persistence: indexedDBLocalPersistence }));
