import type { ApolloCache, ApolloClient, DefaultContext, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors, LinkError } from '@apollo/client/errors';
import { randomUUID } from 'expo-crypto';
import { recordSilently } from '~/core/errors/recordSilently';
import { identity } from '~/platform/identity';
import { makeSure } from './askAgain';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { requireTypenames } from './requireTypenames';
import {
  createRequest,
  followRequest,
  inPlace,
  isWithoutAnswer,
  removeRequests,
  type StoredRequest,
  storeRequests,
} from './storedRequests';
import { tellRefusal } from './tellRefusal';

type WithTypenames<Value> = Value extends readonly (infer Item)[]
  ? readonly WithTypenames<Item>[]
  : Value extends object
    ? { [Key in keyof Value]: WithTypenames<Value[Key]> } & { __typename: string }
    : Value;

export type ChangeOptions<Data> = {
  /**
   * Rewrites what the cache holds beside the changed objects themselves. It runs with the optimistic answer and again
   * with the server's, so it does nothing but write. What must wait for the server comes after the change has ended.
   */
  update?: (cache: ApolloCache, data: Data) => void;
  /** What the server will probably answer: shown at once, and taken back when it refuses. */
  optimisticResponse?: Data & { [Field in keyof Data]: WithTypenames<Data[Field]> };
  context?: DefaultContext;
  /**
   * Names the thing that is changed, such as one program's enrolment. The change then outlives the app: when that ends
   * before the server has answered, the next start sends it.
   */
  place?: string;
};

/** `data` is there only when the server has accepted the change. */
export type ChangeResult<Data> = { data?: Data; error?: unknown };

/**
 * Changes data on the server. A failure has been told to the user by then, unless the context asks for silence: it ends
 * here as a result without data. Components take `useChange`.
 */
export async function sendChange<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  document: TypedDocumentNode<Data, Variables>,
  variables: NoInfer<Variables> | undefined,
  { update, optimisticResponse, context, place }: ChangeOptions<NoInfer<Data>> = {},
): Promise<ChangeResult<Data>> {
  // The client library would only log it.
  if (__DEV__) requireTypenames(document, optimisticResponse);

  const uid = identity.currentUser?.uid;
  async function send(idempotencyKey: string): Promise<ChangeResult<Data>> {
    // It had to wait, and somebody else is signed in by now. What is stored is sent when its user is back.
    if (identity.currentUser?.uid !== uid) return {};
    try {
      const { data } = await client.mutate<Data, OperationVariables>({
        mutation: document,
        variables,
        context: { ...context, idempotencyKey },
        optimisticResponse,
        update: update && ((cache, answer) => answer.data && update(cache, answer.data)),
      });
      return { data };
    } catch (error) {
      // Anything else is a fault of the caller's.
      if (!LinkError.is(error) && !CombinedGraphQLErrors.is(error)) throw error;
      tellRefusal(error, context);
      if (isWithoutAnswer(error) && !context?.ignoreNetworkError) void makeSure(client);
      return { error };
    }
  }

  const key = context?.idempotencyKey;
  if (key) return followRequest(key, send(key));
  if (place && identity.currentUser) return storeAndSend(createRequest(document, variables ?? {}, { place }), send);
  return sendRepeatable(client, [getQueryNameFromDocumentNode(document), variables], send);
}

type Send<Result> = (key: string) => Promise<Result>;

async function storeAndSend<Result extends ChangeResult<unknown>>(request: StoredRequest, send: Send<Result>) {
  const { key, place } = request;
  const isStored = storeRequests([request]).catch(recordSilently('Storing a change'));
  return followRequest(
    key,
    inPlace(place, async () => {
      await isStored;
      const result = await send(key);
      // The user has been told, and decides whether to try again.
      if (isWithoutAnswer(result.error)) await removeRequests([key]).catch(recordSilently('Removing a change'));
      return result;
    }),
  );
}

type Repeatable = { description: string; key: string };

/** The last change of each client to which no answer came. */
const unanswered = new WeakMap<ApolloClient, Repeatable>();

/**
 * Who tries the same once more after "offline" must not have it twice when only the answer was lost: it goes under the
 * same key. Not after another change, which may have undone it.
 */
async function sendRepeatable<Result extends ChangeResult<unknown>>(
  client: ApolloClient,
  change: unknown,
  send: (key: string) => Promise<Result>,
) {
  const description = JSON.stringify([identity.currentUser?.uid, change]);
  const last = unanswered.get(client);
  const key = last?.description === description ? last.key : randomUUID();
  const result = await send(key);
  if (isWithoutAnswer(result.error)) unanswered.set(client, { description, key });
  else unanswered.delete(client);
  return result;
}
