import type { ApolloCache, ApolloClient, DefaultContext, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { keepOverOlderAnswers } from './keepOverOlderAnswers';
import { MyId } from './myId';
import { sendChange } from './sendChange';

type ToggleOptions<Variables> = {
  /** The state that is shown now, as the cache has it. */
  isOn: boolean;
  getVariables: (isOn: boolean) => Variables;
  /** Writes the state into the cache: at once, and again when the server has it. So it does nothing but write. */
  update: (cache: ApolloCache, isOn: boolean) => void;
  context?: DefaultContext;
};

/** A state on its way to the server. */
type Pending = {
  isOn: boolean;
  pressCount: number;
  /** The cache's optimistic layer that shows it. */
  layer: string;
  /** The state that the server ends with. */
  end?: Promise<boolean>;
};

const pendingByClient = new WeakMap<ApolloClient, Map<string, Pending>>();

function getAllPending(client: ApolloClient) {
  const allPending = pendingByClient.get(client) ?? new Map<string, Pending>();
  pendingByClient.set(client, allPending);
  return allPending;
}

let layerCount = 0;

/**
 * A state that the user switches on and off, such as a favourite or a done mark. It shows at once; quick presses end in
 * the state that was pressed last, with as few requests as that takes; a refusal takes it back. Buttons of one thing on
 * several screens agree, as they send the same variables.
 *
 * Both functions give the state once the server has it, or nothing when it was refused or another press has followed.
 */
export function useToggle<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { isOn: shown, getVariables, update, context }: ToggleOptions<NoInfer<Variables>>,
) {
  const client = useApolloClient();
  const { cache } = client;

  const findPending = () => {
    const allPending = getAllPending(client);
    const key = JSON.stringify([MyId.get(), getQueryNameFromDocumentNode(document), getVariables(true)]);
    return { allPending, key, pending: allPending.get(key) };
  };

  function show(isOn: boolean, formerLayer?: string) {
    const layer = `toggle ${layerCount++}`;
    cache.batch({ update: () => update(cache, isOn), optimistic: layer, removeOptimistic: formerLayer });
    return layer;
  }

  async function send(pending: Pending): Promise<boolean> {
    const { isOn } = pending;
    const { data, error } = await sendChange(client, document, getVariables(isOn), { context });
    const { layer } = pending;
    const isLast = pending.isOn === isOn;
    if (!data) {
      // Without the server's word it may have the state all the same.
      if (!isLast && error && !CombinedGraphQLErrors.is(error)) return send(pending);
      cache.removeOptimistic(layer);
      return !isOn;
    }
    // Above what the server has now, so that nothing flickers.
    if (!isLast) pending.layer = show(pending.isOn);
    cache.batch({ update: () => update(cache, isOn), optimistic: false, removeOptimistic: layer });
    keepOverOlderAnswers(client, () => update(cache, isOn));
    return isLast ? isOn : send(pending);
  }

  async function set(isOn: boolean) {
    const { allPending, key, pending = { isOn: shown, pressCount: 0, layer: '' } } = findPending();
    if (!pending.end && shown === isOn) return isOn;
    if (pending.isOn !== isOn) {
      pending.isOn = isOn;
      pending.layer = show(isOn, pending.layer);
    }
    const press = ++pending.pressCount;
    allPending.set(key, pending);
    pending.end ??= send(pending).finally(() => allPending.delete(key));

    const end = await pending.end;
    return press === pending.pressCount && end === isOn ? isOn : undefined;
  }

  return { set, toggle: () => set(!(findPending().pending?.isOn ?? shown)) };
}
