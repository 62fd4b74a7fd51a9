/** Signals that concern the whole app, by name, with what they carry. */
type DeviceEvents = {
  /** The session has ended: the navigator signs the user out. */
  UNAUTHORIZED_REQUEST: { operationName?: string; error: unknown };
  /** The debug page has changed a feature flag. */
  FEATURE_FLAGS_CHANGED: undefined;
  /** The copy of the activity statistics on the device has changed. */
  RELOAD_PERSISTED_ACTIVITY_DATA: undefined;
  /** A stored slice could not be read. */
  REDUX_REHYDRATION_ERROR: undefined;
};

type Name = keyof DeviceEvents;
type Listener<N extends Name> = (...payload: DeviceEvents[N] extends undefined ? [] : [DeviceEvents[N]]) => void;

const listeners: { [N in Name]: Set<Listener<N>> } = {
  UNAUTHORIZED_REQUEST: new Set(),
  FEATURE_FLAGS_CHANGED: new Set(),
  RELOAD_PERSISTED_ACTIVITY_DATA: new Set(),
  REDUX_REHYDRATION_ERROR: new Set(),
};

export const deviceEvents = {
  emit<N extends Name>(name: N, ...payload: Parameters<Listener<N>>) {
    for (const listener of [...listeners[name]]) listener(...payload);
  },

  /** Gives the function that removes the listener. */
  addListener<N extends Name>(name: N, listener: Listener<N>) {
    listeners[name].add(listener);
    return () => void listeners[name].delete(listener);
  },
};
