/** Signals that concern the whole app, by name, with what they carry. */
export type DeviceEvents = {
  /** The session has ended: the navigator signs the user out. */
  UNAUTHORIZED_REQUEST: { operationName?: string; error: unknown };
  /** The debug page has changed a feature flag. */
  FEATURE_FLAGS_CHANGED: undefined;
  /** A stored slice could not be read. */
  REDUX_REHYDRATION_ERROR: undefined;
  RELOAD_PERSISTED_ACTIVITY_DATA: undefined;
};

type Name = keyof DeviceEvents;
type Listener<N extends Name> = (payload: DeviceEvents[N]) => void;

const listeners: { [N in Name]?: Set<Listener<N>> } = {};

function listenersOf<N extends Name>(name: N): Set<Listener<N>> {
  const known: Set<Listener<N>> | undefined = listeners[name];
  if (known) return known;
  const created = new Set<Listener<N>>();
  Object.assign(listeners, { [name]: created });
  return created;
}

export const deviceEvents = {
  emit<N extends Name>(name: N, ...[payload]: DeviceEvents[N] extends undefined ? [] : [DeviceEvents[N]]) {
    for (const listener of [...listenersOf(name)]) listener(payload as DeviceEvents[N]);
  },

  /** Gives the function that removes the listener. */
  addListener<N extends Name>(name: N, listener: Listener<N>) {
    listenersOf(name).add(listener);
    return () => void listenersOf(name).delete(listener);
  },
};
