import type { ApolloCache } from '@apollo/client';
import { debug } from '~/core/utils/debug';
import { deviceEvents } from '~/platform/deviceEvents';
import { type ActiveTimeChange, addToPeriods } from './addToPeriods';
import { GET_GLOBAL_ACTIVITY } from './documents';
import { myActivityCopy } from './myActivityCopy';

/**
 * Brings what the device shows up to date with what the server has accepted, without asking it again: the total of all
 * time, and the statistics by period. Never fails.
 */
export async function showActiveTimeChanges(cache: ApolloCache, changes: ActiveTimeChange[]) {
  const addedTime = changes.reduce((sum, change) => sum + change.addedTime, 0);
  cache.updateQuery(
    { query: GET_GLOBAL_ACTIVITY },
    known =>
      known && {
        allTimeActivity: {
          ...known.allTimeActivity,
          activeTimeInSeconds: known.allTimeActivity.activeTimeInSeconds + addedTime,
        },
      },
  );

  await myActivityCopy
    .change(copy => changes.reduce(addUnlessImpossible, copy))
    .catch(error => debug('[activity] The statistics on the device could not be changed', error));
  deviceEvents.emit('RELOAD_PERSISTED_ACTIVITY_DATA');
}

/** The copy can be older than what is deleted from it. It then stays as it is, until it is fetched again. */
function addUnlessImpossible(...[copy, change]: Parameters<typeof addToPeriods>) {
  try {
    return addToPeriods(copy, change);
  } catch (error) {
    debug('[activity] The statistics on the device do not know what is deleted', error);
    return copy;
  }
}
