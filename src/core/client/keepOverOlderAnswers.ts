import type { ApolloClient } from '@apollo/client';
import { getAskedAgain } from './askAgain';

/**
 * For what the server has just told or accepted: queries that are on their way may still answer with the state before.
 * Writes again after each of them.
 */
export function keepOverOlderAnswers(client: ApolloClient, write: () => void) {
  for (const end of getAskedAgain()) void end.then(write);
  for (const query of client.getObservableQueries()) {
    if (!query.getCurrentResult().loading) continue;
    const subscription = query.subscribe(({ loading }) => {
      if (loading) return;
      write();
      subscription.unsubscribe();
    });
  }
}
