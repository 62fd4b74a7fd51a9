import type { ObservableQuery, OperationVariables } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { equal } from '@wry/equality';
import { OperationTypeNode } from 'graphql';
import { map } from 'rxjs';
import { keepsNextPages } from '../pagination';

/** By the `ObservableQuery`, whose types differ from one to the next. */
const listeners = new WeakMap<object, (data: unknown) => void>();

/**
 * Hears of each answer to a query that a screen shows, whoever has asked: the screen, a pull to refresh or `askAgain`.
 * Gives the function that removes the listener.
 */
export function onShownAnswer<Data, Variables extends OperationVariables>(
  query: ObservableQuery<Data, Variables>,
  listener: (data: Data) => void,
) {
  // The query stands for the type.
  listeners.set(query, data => data && listener(data as Data));
  return () => void listeners.delete(query);
}

/** Notices the answers to queries that screens show. Their lists keep the rows that lie behind the answered page. */
export const shownQueryLink = new ApolloLink((operation, forward) => {
  const { operationType, operationName, variables, client } = operation;
  if (operationType !== OperationTypeNode.QUERY) return forward(operation);
  return forward(operation).pipe(
    map(answer => {
      const shown = [...client.getObservableQueries()].filter(
        query => query.queryName === operationName && equal(query.variables, variables),
      );
      for (const query of shown) listeners.get(query)?.(answer.data);
      return shown.length > 0 ? { ...answer, extensions: { ...answer.extensions, ...keepsNextPages } } : answer;
    }),
  );
});
