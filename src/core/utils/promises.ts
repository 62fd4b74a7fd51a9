export const PromiseAllSettledStatus = { Fulfilled: 'fulfilled', Rejected: 'rejected' } as const;

/** Waits for all and never rejects: one entry for each promise, in the same order. */
export const promiseAllSettled = <Value>(promises: Iterable<Value | PromiseLike<Value>>) =>
  Promise.allSettled(promises);

export const wait = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds));

export const promiseWait = <Value>(value: Value, milliseconds: number) => wait(milliseconds).then(() => value);
