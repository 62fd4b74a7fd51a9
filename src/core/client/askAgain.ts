import type {
  ApolloClient,
  DocumentNode,
  ObservableQuery,
  OperationVariables,
  TypedDocumentNode,
} from '@apollo/client';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { ObservedCache } from './observedCache';
import { keepsNextPages } from './pagination';
import { isWithoutAnswer } from './storedRequests';

/** The clients whose screens may show something else than the server has, and until when it may still change that. */
const unsureClients = new WeakMap<ApolloClient, number>();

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
    if (isWithoutAnswer(error)) unsureClients.set(client, unsureClients.get(client) ?? 0);
    return undefined;
  }
}

const getShownQueries = (client: ApolloClient) => [...client.getObservableQueries()];

const askAll = (client: ApolloClient, queries: ObservableQuery[]) =>
  Promise.all(
    queries.map(async shown => {
      const data = await fetchAnew(client, shown.query, shown.variables);
      // It would go on showing its failure, although the cache has the answer.
      if (data && shown.getCurrentResult().error) void shown.reobserve();
    }),
  );

/**
 * Fetches what screens are showing anew: all of it, or the given queries. For when the server may have changed without
 * the app's knowledge. What gets no answer is asked again: see `askUnsure`.
 */
export async function askAgain(client: ApolloClient, documents?: DocumentNode[]) {
  const names = documents?.map(getQueryNameFromDocumentNode);
  await askAll(
    client,
    getShownQueries(client).filter(({ queryName }) => !names || names.includes(queryName)),
  );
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
  // Another failure notes it anew.
  if (until !== undefined && until < Date.now()) unsureClients.delete(client);
  const hasFailed = (query: ObservableQuery) => isWithoutAnswer(query.getCurrentResult().error);
  await askAll(client, until === undefined ? getShownQueries(client).filter(hasFailed) : getShownQueries(client));
}
