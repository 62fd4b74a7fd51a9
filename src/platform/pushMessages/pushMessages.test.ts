/*
 * Checks that the server's data is found in the press that started the app, for three shapes of
 * trigger, with the Expo modules mocked.
 */
import type { PushMessages } from './types';

/**
 * Jest lets a mock's factory use outer variables only if their names begin with `mock`. It is read
 * at the call, so each case can set its own response.
 */
const mockPhone: { response?: object } = {};
jest.mock('expo-notifications', () => ({
  DEFAULT_ACTION_IDENTIFIER: 'default',
  IosAuthorizationStatus: {},
  // The empty status object above must exist, as the module reads its members while loading.
  getLastNotificationResponse: () => mockPhone.response,
}));
jest.mock('expo-task-manager', () => ({}));

const data = { deeplink: 'halvora://planner' };

/** What stands in a pressed notification, as each system tells it. */
it.each([
  ['iOS', { type: 'push', payload: { aps: {}, ...data } }, null],
  ['Android, when the app has got the message itself', { type: 'push', remoteMessage: { data } }, data],
  ['Android, when the system has shown it', { type: 'push', channelId: null }, data],
])("reads the server's data from a press on %s", (_, trigger, contentData) => {
  const { pushMessages }: { pushMessages: PushMessages } = require('.');
  const request = { identifier: '1', content: { title: 'Today', body: null, data: contentData }, trigger };
  mockPhone.response = { actionIdentifier: 'default', notification: { request } };

  // A partial match, because the iOS payload also holds `aps`.
  expect(pushMessages.getInitialMessage()?.data).toMatchObject(data);
});
