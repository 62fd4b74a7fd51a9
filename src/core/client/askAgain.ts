import type {
  ApolloClient,
  DocumentNode,
  ObservableQuery,
  OperationVariables,
  TypedDocumentNode,
} from '@apollo/client';
import type { ApolloLink } from '@apollo/client/link';
import { findShownQueries } from './findShownQueries';
import { ObservedCache } from './observedCache';
import { keepsNextPages } from './pagination';
import { isWithoutAnswer } from './storedRequests';

/*
 * "Unsure" is what screens show: it is asked for again at the next chance. "In doubt" is what the cache holds: it is asked
 * for once, when a screen takes it.
 */

/** The clients of which any screen may show something else than the server has, and until when that may still change. */
const unsureClients = new WeakMap<ApolloClient, number>();

/** By client, the names of the queries to which no answer came. A screen forgets its failure when other data changes. */
const unansweredNames = new WeakMap<ApolloClient, Set<string | undefined>>();

export function noteUnanswered({ client, operationName }: Pick<ApolloLink.Operation, 'client' | 'operationName'>) {
  unansweredNames.set(client, new Set(unansweredNames.get(client)).add(operationName));
}

/** The server may finish a change after the app has given up on it, such as a photo's upload. */
const LONGEST_SILENT_WORK = 30_000;

/**
 * Asks the server also for what the cache has, and gives the answer itself: from the cache, a page would come as the whole
 * list. The user isn't told of a failure: what is known stays until the server can be reached.
 */
export async function fetchAnew<Data, Variables>(
  client: ApolloClient,
  query: TypedDocumentNode<Data, Variables>,
  variables: OperationVariables,
) {
  const context = { ignoreNetworkError: true, silentErrorHandling: true };
  try {
    const request = { query, variables };
    const { data } = await client.query<Data, OperationVariables>({ ...request, fetchPolicy: 'no-cache', context });
    if (data) client.writeQuery<Data, OperationVariables>({ ...request, data, extensions: keepsNextPages });
    return data;
  } catch (error) {
    // What no screen asks itself may be part of what any of them shows.
    const isShown = findShownQueries(client, query).length > 0;
    if (isWithoutAnswer(error) && !isShown) unsureClients.set(client, unsureClients.get(client) ?? 0);
    return undefined;
  }
}

const askAll = (client: ApolloClient, queries: ObservableQuery[]) =>
  Promise.all(
    queries.map(async shown => {
      const data = await fetchAnew(client, shown.query, shown.variables);
      if (!data || !shown.getCurrentResult().error) return;
      // It would go on showing its failure, although the cache has the answer. Its own policy might ask once more.
      const { fetchPolicy } = shown.options;
      void shown.reobserve({ fetchPolicy: 'cache-first' });
      shown.options.fetchPolicy = fetchPolicy;
    }),
  );

/**
 * Fetches what screens are showing anew: all of it, or the given queries. For when the server may have changed without
 * the app's knowledge. What gets no answer is asked again: see `askUnsure`.
 */
export async function askAgain(client: ApolloClient, documents: DocumentNode[] = []) {
  await askAll(client, findShownQueries(client, ...documents));
}

/**
 * After a change without an answer, which the server may have all the same, or be about to, and in a new language: all that
 * is known has to be asked for once more.
 */
export function makeSure(client: ApolloClient) {
  if (client.cache instanceof ObservedCache) client.cache.doubt();
  unsureClients.set(client, Date.now() + LONGEST_SILENT_WORK);
  return askAgain(client);
}

/** Asks again for what screens are showing without being sure of it. For whenever the server may answer. */
export async function askUnsure(client: ApolloClient) {
  const until = unsureClients.get(client);
  const names = unansweredNames.get(client);
  // Another failure notes it anew.
  if (until !== undefined && until < Date.now()) unsureClients.delete(client);
  unansweredNames.delete(client);
  const isUnsure = ({ queryName }: ObservableQuery) => until !== undefined || names?.has(queryName);
  await askAll(client, findShownQueries(client).filter(isUnsure));
}
