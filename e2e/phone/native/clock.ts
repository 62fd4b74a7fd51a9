import type { Outside } from './outside';

const FRAME = 16;

export const queueMicrotask = (callback: () => void) => void Promise.resolve().then(callback);

/** Timers, frames and the renderer's scheduler. What throws in them fails the journey. */
export function createClock({ setTimeout, clearTimeout, fail }: Outside) {
  const start = Date.now();
  const running = new Map<number, unknown>();
  let lastId = 0;
  let isOff = false;

  function run<Values extends unknown[]>(
    callback: (...values: Values) => void,
    { after = 0, isRepeated = false }: { after?: number; isRepeated?: boolean },
    ...values: Values
  ) {
    lastId += 1;
    const id = lastId;
    const wait = () => {
      if (isOff) return;
      const timer = setTimeout(() => {
        if (isRepeated) wait();
        else running.delete(id);
        try {
          callback(...values);
        } catch (error) {
          fail(error);
        }
      }, after);
      running.set(id, timer);
    };
    wait();
    return id;
  }

  function cancel(id: number) {
    clearTimeout(running.get(id));
    running.delete(id);
  }

  const now = () => Date.now() - start;
  type Task = { isCancelled: boolean };
  type Callback = (...values: unknown[]) => void;

  return {
    globals: {
      setTimeout: (callback: Callback, after?: number, ...values: unknown[]) => run(callback, { after }, ...values),
      setInterval: (callback: Callback, after = 1, ...values: unknown[]) =>
        run(callback, { after, isRepeated: true }, ...values),
      setImmediate: (callback: Callback, ...values: unknown[]) => run(callback, {}, ...values),
      requestAnimationFrame: (callback: FrameRequestCallback) => run(() => callback(now()), { after: FRAME }),
      requestIdleCallback: (callback: IdleRequestCallback) =>
        run(() => callback({ didTimeout: false, timeRemaining: () => 10 }), { after: FRAME }),
      clearTimeout: cancel,
      clearInterval: cancel,
      clearImmediate: cancel,
      cancelAnimationFrame: cancel,
      cancelIdleCallback: cancel,
      queueMicrotask,
      performance: {
        now,
        mark() {},
        measure() {},
        clearMarks() {},
        clearMeasures() {},
        getEntriesByName: () => [],
      },
      nativeRuntimeScheduler: {
        unstable_scheduleCallback(_priority: number, callback: (isLate: boolean) => void): Task {
          const task = { isCancelled: false };
          run(() => !task.isCancelled && callback(false), {});
          return task;
        },
        unstable_cancelCallback(task: Task) {
          task.isCancelled = true;
        },
        unstable_shouldYield: () => false,
        unstable_requestPaint() {},
        unstable_now: now,
        unstable_getCurrentPriorityLevel: () => 3,
        unstable_ImmediatePriority: 1,
        unstable_UserBlockingPriority: 2,
        unstable_NormalPriority: 3,
        unstable_LowPriority: 4,
        unstable_IdlePriority: 5,
      },
    },
    /** The phone is switched off: nothing runs any more. */
    stop() {
      isOff = true;
      for (const id of running.keys()) cancel(id);
    },
  };
}
