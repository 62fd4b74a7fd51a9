export function createListeners<T>() {
  const listeners = new Set<(value: T) => void>();

  return {
    /** Gives the function that removes the listener. */
    add(listener: (value: T) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    emit(value: T) {
      for (const listener of [...listeners]) listener(value);
    },
  };
}
