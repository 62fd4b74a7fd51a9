import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { keepOverOlderAnswers } from './keepOverOlderAnswers';

/** By what they ask for. Of several changes in a row, only the last one's answer is up to date. */
const latestRequests = new Map<string, object>();

type Request<Data, Variables> = { query: TypedDocumentNode<Data, Variables>; variables: NoInfer<Variables> };

/**
 * Asks the server for what a change has moved there, and writes its answer into the cache, over those that were asked
 * for earlier. A failure has been told by the client, and the cache stays as it was.
 */
export async function refetchAfterChange<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  request: Request<Data, Variables>,
  write: (data: Data) => void = data => void client.writeQuery<Data, OperationVariables>({ ...request, data }),
) {
  const key = JSON.stringify([getQueryNameFromDocumentNode(request.query), request.variables]);
  latestRequests.set(key, request);
  const answer = await client
    .query<Data, OperationVariables>({ ...request, fetchPolicy: 'no-cache' })
    .catch(() => undefined);
  const data = answer?.data;
  if (!data) return;
  const writeIfLatest = () => {
    if (latestRequests.get(key) === request) write(data);
  };
  writeIfLatest();
  keepOverOlderAnswers(client, writeIfLatest);
}
