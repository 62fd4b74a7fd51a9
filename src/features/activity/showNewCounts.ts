import type { ApolloClient } from '@apollo/client';
import { askAgain } from '~/core/client/askAgain';
import { deviceEvents } from '~/platform/deviceEvents';
import { GET_GLOBAL_ACTIVITY } from './documents';
import { myActivityCopy } from './myActivityCopy';

/**
 * For when the server has counted what the device doesn't add up itself: sessions, videos and programs, or time that
 * was sent later. The totals on screen are asked for again, and so are the statistics, as soon as they are shown.
 */
export async function showNewCounts(client: ApolloClient) {
  await myActivityCopy.change(copy => ({ ...copy, allTimeActivity: undefined }));
  deviceEvents.emit('RELOAD_PERSISTED_ACTIVITY_DATA');
  await askAgain(client, [GET_GLOBAL_ACTIVITY]);
}
