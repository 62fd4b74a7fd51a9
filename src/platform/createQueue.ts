/** Runs one task after the other, in the order in which they were given. A failed one doesn't hold up the next. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();

  return function enqueue<Result>(task: () => Promise<Result>): Promise<Result> {
    const result = last.then(task, task);
    last = result;
    return result;
  };
}
