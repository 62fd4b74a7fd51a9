import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { parse } from 'gql.tada';
import { recordSilently } from '~/core/errors/recordSilently';
import { identity } from '~/platform/identity';
import { askAgain } from './askAgain';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { sendChange } from './sendChange';
import {
  createRequest,
  getSending,
  getStoredRequests,
  isAnswered,
  isPlaceBusy,
  type RequestOptions,
  type StoredRequest,
  storeRequests,
} from './storedRequests';

type Answer<Data, Variables> = {
  variables: Variables;
  /** There when the server has accepted the request. */
  data?: Data;
  /** Why it was refused. */
  error?: unknown;
  /** Earlier attempts may have reached the server: what was fetched since then may hold the change already. */
  isRepeated: boolean;
};

type Listener = (answer: Answer<unknown, OperationVariables>) => unknown;

const listeners = new Map<string | undefined, Set<Listener>>();

/**
 * Hears of each answer to an operation that `sendUntilAnswered` has sent, also in an earlier run of the app. Gives the
 * function that removes the listener.
 */
export function onAnswer<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  listener: (answer: Answer<Data, Variables>) => unknown,
) {
  const name = getQueryNameFromDocumentNode(document);
  const ofOperation = listeners.get(name) ?? new Set();
  listeners.set(name, ofOperation);
  // The operation's name stands for the types.
  const added: Listener = answer => listener(answer as Answer<Data, Variables>);
  ofOperation.add(added);
  return () => void ofOperation.delete(added);
}

async function send(client: ApolloClient, request: StoredRequest, isRepeated: boolean) {
  const { key, variables, place } = request;
  const document = parse(request.document);
  const context = { ignoreNetworkError: true, silentErrorHandling: true, ignoreBatching: true, idempotencyKey: key };
  const result = await sendChange<unknown, OperationVariables>(client, document, variables, { context, place });
  if (isAnswered(result)) {
    for (const tell of listeners.get(getQueryNameFromDocumentNode(document)) ?? []) {
      await Promise.resolve({ ...result, variables, isRepeated })
        .then(tell)
        .catch(recordSilently('Hearing an answer'));
    }
  }
  return result;
}

/**
 * For what must reach the server although nobody waits for it. The request is kept on the device and sent silently, the
 * same each time, until the server has accepted or refused it: see `onAnswer`. Ends as soon as it is kept; fails when it
 * could neither be kept nor brought to an answer at once.
 */
export async function sendUntilAnswered<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  document: TypedDocumentNode<Data, Variables>,
  variables: NoInfer<Variables>,
  options?: Pick<RequestOptions, 'key' | 'uid' | 'isBatch'>,
) {
  const request = createRequest(document, variables, options);
  const isOwn = () => request.uid === identity.currentUser?.uid;
  try {
    await storeRequests([request]);
  } catch (error) {
    // A full device, for instance. The caller has to keep it until the server has decided.
    if (!isOwn() || !isAnswered(await send(client, request, false))) throw error;
    return;
  }
  if (isOwn() && !getSending(request.key)) {
    send(client, request, false)
      // Its parts lie there now.
      .then(({ error }) => (request.isBatch && isAnswered({ error }) ? deliverOutbox(client) : undefined))
      .catch(recordSilently('Sending a stored request'));
  }
}

/** Sends each request that the signed-in user has left unanswered once more, and then what was to follow it. */
export async function deliverOutbox(client: ApolloClient) {
  const tried = new Set<string>();
  let isDecided = false;
  while (true) {
    const stored = await getStoredRequests();
    const left = stored.filter(
      ({ uid, after, key, place }) =>
        uid === identity.currentUser?.uid && !after && !getSending(key) && !isPlaceBusy(place) && !tried.has(key),
    );
    if (left.length === 0) break;
    for (const { key } of left) tried.add(key);
    const results = await Promise.all(left.map(request => send(client, request, true)));
    isDecided ||= results.some(isAnswered);
  }
  // What was refused may still show as it was pressed.
  if (isDecided) await askAgain(client);
}
