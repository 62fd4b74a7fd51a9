import type { ApolloClient } from '@apollo/client';
import { askAgain } from '~/core/client/askAgain';
import { isWithoutAnswer } from '~/core/client/storedRequests';
import { GET_GLOBAL_ACTIVITY } from './documents';

/**
 * A change that failed without the server's word may have been carried out all the same. The totals tell, and where they
 * differ from the statistics on the device, those are fetched anew.
 */
export function askAgainAfterSilence(client: ApolloClient, error: unknown) {
  if (isWithoutAnswer(error)) void askAgain(client, [GET_GLOBAL_ACTIVITY]);
}
