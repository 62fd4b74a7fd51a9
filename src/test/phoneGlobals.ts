import { removeMissingBuiltIns } from './removeMissingBuiltIns';

removeMissingBuiltIns(globalThis);
// What phones have and Node.js 20 hasn't. The GraphQL client library looks for the first when it is created.
globalThis.navigator ??= Object.create(null);

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));
