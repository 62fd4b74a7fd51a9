import type { ApolloClient, DefaultContext } from '@apollo/client';
import { type ActivityForPeriodData, GET_PERIOD_ACTIVITY } from './documents';
import { myActivityCopy } from './myActivityCopy';
import { getCurrentPeriods } from './periodStarts';

/** Asks for the current periods and keeps them on the device. Gives nothing when the user has gone meanwhile. */
export async function fetchMyActivity(
  client: ApolloClient,
  context?: DefaultContext,
): Promise<ActivityForPeriodData | undefined> {
  const changeCount = myActivityCopy.getChangeCount();
  const { data } = await client.query({
    query: GET_PERIOD_ACTIVITY,
    variables: getCurrentPeriods(new Date()),
    fetchPolicy: 'no-cache',
    context,
  });
  // The answer may be older than what was recorded while it was on its way.
  if (myActivityCopy.getChangeCount() !== changeCount) return fetchMyActivity(client, context);
  if (data) await myActivityCopy.write(data);
  return data;
}
