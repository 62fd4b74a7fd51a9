import { createListeners } from './createListeners';

/**
 * Requests to show something, kept in order until the component that draws them takes them.
 * They may come from anywhere, also before that component exists.
 */
export function createRequestQueue<T>() {
  let requests: readonly T[] = [];
  const listeners = createListeners<void>();

  function change(next: readonly T[]) {
    requests = next;
    listeners.emit();
  }

  return {
    add: (request: T) => change([...requests, request]),
    remove: (request: T) => change(requests.filter(other => other !== request)),
    /** For `useSyncExternalStore`. */
    get: () => requests,
    subscribe: listeners.add,
  };
}
