import type { ApolloClient } from '@apollo/client';
import { getAskedAgain } from './askAgain';

/** The last one for each thing that has changed. */
const lastWrites = new WeakMap<ApolloClient, Map<string, () => void>>();

/**
 * For what the server has just told or accepted of a thing: queries that are on their way may still answer with the
 * state before. Writes again after each of them, unless the same thing has changed once more by then.
 */
export function keepOverOlderAnswers(client: ApolloClient, thing: string, write: () => void) {
  const writes = lastWrites.get(client) ?? new Map<string, () => void>();
  lastWrites.set(client, writes.set(thing, write));
  const writeAgain = () => writes.get(thing) === write && write();

  for (const end of getAskedAgain()) void end.then(writeAgain);
  for (const query of client.getObservableQueries()) {
    if (!query.getCurrentResult().loading) continue;
    const subscription = query.subscribe(({ loading }) => {
      if (loading) return;
      writeAgain();
      subscription.unsubscribe();
    });
  }
}
