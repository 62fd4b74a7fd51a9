import type { ApolloClient, DefaultContext, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { makeSure, noteAsked } from './askAgain';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { keepOverOlderAnswers } from './keepOverOlderAnswers';
import { isWithoutAnswer } from './storedRequests';

/** By what they ask for. Of several changes in a row, only the last one's answer is up to date. */
const latestRequests = new Map<string, object>();

type Request<Data, Variables> = {
  query: TypedDocumentNode<Data, Variables>;
  variables: NoInfer<Variables>;
  context?: DefaultContext;
};

/**
 * Asks the server for what a change has moved there, and writes its answer into the cache, over those that were asked
 * for earlier. A failure has been told by the client: the cache stays as it was until the server can be reached.
 */
export async function refetchAfterChange<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  request: Request<Data, Variables>,
  write: (data: Data) => void = data =>
    void client.writeQuery<Data, OperationVariables>({ query: request.query, variables: request.variables, data }),
) {
  const key = JSON.stringify([getQueryNameFromDocumentNode(request.query), request.variables]);
  latestRequests.set(key, request);
  // One that is on its way already may be older than the change.
  const context = { ...request.context, queryDeduplication: false };
  let rewrite = () => {};
  const end = client.query<Data, OperationVariables>({ ...request, context, fetchPolicy: 'no-cache' }).then(
    ({ data }) => {
      if (!data) return;
      rewrite = () => {
        if (latestRequests.get(key) === request) write(data);
      };
      rewrite();
    },
    error => {
      if (isWithoutAnswer(error)) void makeSure(client);
    },
  );
  await noteAsked(end);
  keepOverOlderAnswers(client, key, rewrite);
}
