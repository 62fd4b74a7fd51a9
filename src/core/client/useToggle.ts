import type { ApolloCache, ApolloClient, DefaultContext, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { recordSilently } from '~/core/errors/recordSilently';
import { identity } from '~/platform/identity';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';
import { sendChange } from './sendChange';
import {
  createRequest,
  inPlace,
  isAnswered,
  isWithoutAnswer,
  removeRequests,
  type StoredRequest,
  storeRequests,
} from './storedRequests';

type ToggleOptions<Variables> = {
  /** The state that is shown now, as the cache has it. */
  isOn: boolean;
  getVariables: (isOn: boolean) => Variables;
  /** Writes the state into the cache: at once, and again when the server has it. So it does nothing but write. */
  update: (cache: ApolloCache, isOn: boolean) => void;
  context?: DefaultContext;
  /**
   * What the server must learn once it has accepted the state, even if the app ends before. Asked at each press. The
   * caller sends it then, with `sendStored`.
   */
  getFollowing?: (isOn: boolean) => StoredRequest[];
};

/** A state on its way to the server. */
type Pending = {
  /** Who pressed: it is sent for nobody else. */
  uid?: string;
  isOn: boolean;
  pressCount: number;
  /** The change and what follows it, as they are stored. */
  requests: StoredRequest[];
  isStored?: Promise<unknown>;
  /** What the server is deciding on. */
  sent?: { isOn: boolean; key?: string };
  /** The state that the server ends with. */
  end?: Promise<boolean>;
};

const pendingsByClient = new WeakMap<ApolloClient, Map<string, Pending>>();

function getPendings(client: ApolloClient) {
  const pendings = pendingsByClient.get(client) ?? new Map<string, Pending>();
  pendingsByClient.set(client, pendings);
  return pendings;
}

/**
 * A state that the user switches on and off, such as a favourite or a done mark. It shows at once; quick presses end in
 * the state that was pressed last, with as few requests as that takes; a refusal takes it back. When the app ends before
 * the server has the state, the next start sends it. Buttons of one thing on several screens agree, as they send the
 * same variables.
 *
 * Both functions give the state once the server has it, or nothing when it was refused or another press has followed.
 */
export function useToggle<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { isOn: shown, getVariables, update, context, getFollowing }: ToggleOptions<NoInfer<Variables>>,
) {
  const client = useApolloClient();
  const { cache } = client;

  const findPending = () => {
    const pendings = getPendings(client);
    const uid = identity.currentUser?.uid;
    const place = JSON.stringify([getQueryNameFromDocumentNode(document), getVariables(true)]);
    const key = `${uid} ${place}`;
    return { pendings, uid, place, key, pending: pendings.get(key) };
  };

  async function send(pending: Pending): Promise<boolean> {
    await pending.isStored;
    const { isOn, uid } = pending;
    // The user has gone meanwhile: it is sent when they are back.
    if (identity.currentUser?.uid !== uid) return !isOn;
    const idempotencyKey = pending.requests.at(0)?.key;
    pending.sent = { isOn, key: idempotencyKey };
    const { data, error } = await sendChange(client, document, getVariables(isOn), {
      context: { ...context, idempotencyKey },
    });
    const isLast = pending.isOn === isOn;
    if (data) {
      cache.batch({ update: () => update(cache, isOn), optimistic: false });
      return isLast ? isOn : send(pending);
    }
    if (!isLast && isWithoutAnswer(error)) return send(pending);
    // The user has been told, and sees the state before. Otherwise they have gone: it waits until they are back.
    if (isAnswered({ error }) || isWithoutAnswer(error)) {
      await removeRequests(pending.requests.map(({ key }) => key)).catch(recordSilently('Removing a press'));
    }
    return !isOn;
  }

  /** The requests that carry the wanted state, in place of those of an earlier press. */
  function store(pending: Pending, uid: string, place: string) {
    const { isOn, sent } = pending;
    // Back to the state that is on its way already: the same request stands for it.
    const change = createRequest(document, getVariables(isOn), {
      uid,
      place,
      key: sent?.isOn === isOn ? sent.key : undefined,
    });
    const following = getFollowing?.(isOn) ?? [];
    pending.requests = [change, ...following.map(request => ({ ...request, after: change.key }))];
    pending.isStored = Promise.all([pending.isStored, storeRequests(pending.requests)]).catch(
      recordSilently('Storing a press'),
    );
  }

  async function set(isOn: boolean) {
    const { pendings, uid, place, key, pending: running } = findPending();
    if (!running && shown === isOn) return isOn;
    const pending = running ?? { uid, isOn: shown, pressCount: 0, requests: [] };
    if (!running) pendings.set(key, pending);
    if (pending.isOn !== isOn) {
      pending.isOn = isOn;
      cache.removeOptimistic(key);
      cache.batch({ update: () => update(cache, isOn), optimistic: key });
      if (uid) store(pending, uid, place);
    }
    const press = ++pending.pressCount;
    pending.end ??= inPlace(place, () => send(pending)).finally(() => {
      pendings.delete(key);
      cache.removeOptimistic(key);
    });

    const end = await pending.end;
    return press === pending.pressCount && end === isOn ? isOn : undefined;
  }

  return { set, toggle: () => set(!(findPending().pending?.isOn ?? shown)) };
}
