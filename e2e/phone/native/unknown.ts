/*
 * Native modules answer what the app asks at its start and on the journeys' roads. Whatever else is called answers
 * nothing, and its name is kept: a journey that hangs says which answer to write.
 */

type Listener = (...values: unknown[]) => void;

/** What Expo's native objects are. */
export class EventEmitter {
  // No `#`: the modules are proxies.
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }
  emit(event: string, ...values: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) listener(...values);
  }
  listenerCount(event: string) {
    return this.listeners.get(event)?.size ?? 0;
  }
}
export class SharedObject extends EventEmitter {
  release() {}
}
export class SharedRef extends SharedObject {}
export class NativeModule extends EventEmitter {}

export const unanswered = new Set<string>();

/** Modules that only take orders. */
const areSilent = /^(NativeAnimated|RNGestureHandler|StatusBar)/;

/** What an unknown function of that name gives. */
type Nothing = (name: string) => unknown;

/** Called with `new`, it gives an object of an unknown native class, which answers as little. */
function createUnknown(name: string, giveNothing: Nothing) {
  const keepName = () => void (areSilent.test(name) || unanswered.add(name));
  function unknown(this: unknown) {
    keepName();
    if (new.target) return Reflect.construct(SharedObject, [], new.target);
    return giveNothing(name);
  }
  // Taken for a value, it is an empty text.
  const toText = () => {
    keepName();
    return '';
  };
  Object.defineProperty(unknown, 'toString', { value: toText });
  unknown.prototype = withUnknown(name, Object.create(SharedObject.prototype), giveNothing);
  return unknown;
}

/** The known answers, and nothing for whatever else is asked. */
export function withUnknown<Known extends object>(name: string, known: Known, giveNothing: Nothing): Known {
  return new Proxy(known, {
    get(target, key, receiver) {
      // A module that answered to `then` would be taken for a promise.
      if (key in target || typeof key === 'symbol' || key === 'then' || key === 'toJSON') {
        return Reflect.get(target, key, receiver);
      }
      const unknown = createUnknown(`${name}.${key}`, giveNothing);
      Object.defineProperty(target, key, { value: unknown, writable: true, configurable: true });
      return unknown;
    },
  });
}
