import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { parse } from 'gql.tada';
import { recordSilently } from '~/core/errors/recordSilently';
import { identity } from '~/platform/identity';
import { askAgain } from './askAgain';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { type ChangeOptions, type ChangeResult, sendChange } from './sendChange';
import {
  createRequest,
  getStoredRequests,
  inPlace,
  isAnswered,
  isOverruled,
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

type SendOptions = Omit<ChangeOptions<unknown>, 'place'> & Partial<Pick<Answer<unknown, unknown>, 'isRepeated'>>;

/**
 * Sends what lies on the device, as it was stored. What finds no network stays there and is sent again later, so the user
 * hears of refusals alone. Gives nothing when the user has gone or wanted something else of the same thing since then.
 */
export async function sendStored(client: ApolloClient, request: StoredRequest, options: SendOptions = {}) {
  const { key, uid, variables, place } = request;
  const { isRepeated = false, ...change } = options;
  const document = parse(request.document);
  const context = { ignoreNetworkError: true, ignoreBatching: true, ...change.context, idempotencyKey: key };
  const result = await inPlace(
    place,
    async (): Promise<ChangeResult<unknown>> =>
      isOverruled(key) || uid !== identity.currentUser?.uid
        ? {}
        : sendChange<unknown, OperationVariables>(client, document, variables, { ...change, context }),
  );
  if (isAnswered(result)) {
    for (const tell of listeners.get(getQueryNameFromDocumentNode(document)) ?? []) {
      await Promise.resolve({ ...result, variables, isRepeated })
        .then(tell)
        .catch(recordSilently('Hearing an answer'));
    }
  }
  return result;
}

const silently = { context: { silentErrorHandling: true } };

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
  try {
    await storeRequests([request]);
  } catch (error) {
    // A full device, for instance. The caller has to keep it until the server has decided.
    if (!isAnswered(await sendStored(client, request, silently))) throw error;
    return;
  }
  if (!isPlaceBusy(request.place)) {
    sendStored(client, request, silently)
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
        uid === identity.currentUser?.uid && !after && !isPlaceBusy(place) && !tried.has(key),
    );
    if (left.length === 0) break;
    for (const { key } of left) tried.add(key);
    const results = await Promise.all(
      left.map(request => sendStored(client, request, { ...silently, isRepeated: true })),
    );
    isDecided ||= results.some(isAnswered);
  }
  // What was refused may still show as it was pressed.
  if (isDecided) await askAgain(client);
}
