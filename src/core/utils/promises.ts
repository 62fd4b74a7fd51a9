/** Waits for all and never rejects: one entry for each promise, in the same order. */
export const promiseAllSettled = <Value>(promises: Iterable<Value | PromiseLike<Value>>) =>
  Promise.allSettled(promises);

export const wait = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds));

/** Fails with the message when the promise takes longer. What it stands for goes on all the same. */
export async function withTimeout<Value>(promise: Promise<Value>, milliseconds: number, message: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(message)), milliseconds);
  });
  try {
    return await Promise.race([promise, timeout]);
  } finally {
    clearTimeout(timer);
  }
}
