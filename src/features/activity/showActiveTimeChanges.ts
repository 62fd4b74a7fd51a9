import type { ApolloCache } from '@apollo/client';
import type { VariablesOf } from '~/core/graphql';
import { debug } from '~/core/utils/debug';
import { deviceEvents } from '~/platform/deviceEvents';
import { type ActiveTimeChange, addToPeriods } from './addToPeriods';
import { GET_GLOBAL_ACTIVITY } from './documents';
import { myActivityCopy } from './myActivityCopy';

/**
 * Brings what the device shows up to date with what the server has accepted, without asking it again: the totals of all
 * time and of the year, and the statistics by period. Never fails.
 */
export async function showActiveTimeChanges(cache: ApolloCache, changes: ActiveTimeChange[]) {
  await myActivityCopy
    .change(copy => changes.reduce(addUnlessImpossible, copy))
    .catch(error => debug('[activity] The statistics on the device could not be changed', error));
  // After the statistics, which are fetched anew when a total differs from them.
  for (const { addedTime, date } of changes) {
    addToTotal(cache, addedTime);
    addToTotal(cache, addedTime, { input: { year: date.getFullYear() } });
  }
  deviceEvents.emit('RELOAD_PERSISTED_ACTIVITY_DATA');
}

function addToTotal(cache: ApolloCache, addedTime: number, variables?: VariablesOf<typeof GET_GLOBAL_ACTIVITY>) {
  cache.updateQuery(
    { query: GET_GLOBAL_ACTIVITY, variables },
    known =>
      known && {
        allTimeActivity: {
          ...known.allTimeActivity,
          activeTimeInSeconds: known.allTimeActivity.activeTimeInSeconds + addedTime,
        },
      },
  );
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
