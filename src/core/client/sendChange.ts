import type { ApolloCache, ApolloClient, DefaultContext, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors, LinkError } from '@apollo/client/errors';
import { requireTypenames } from './requireTypenames';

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
  { update, optimisticResponse, context }: ChangeOptions<NoInfer<Data>> = {},
): Promise<ChangeResult<Data>> {
  // The client library would only log it.
  if (__DEV__) requireTypenames(document, optimisticResponse);
  try {
    const { data } = await client.mutate<Data, OperationVariables>({
      mutation: document,
      variables,
      context,
      optimisticResponse,
      update: update && ((cache, answer) => answer.data && update(cache, answer.data)),
    });
    return { data };
  } catch (error) {
    // Anything else is a fault of the caller's.
    if (LinkError.is(error) || CombinedGraphQLErrors.is(error)) return { error };
    throw error;
  }
}
