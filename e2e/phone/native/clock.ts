import type { Outside } from './outside';

const FRAME = 16;

export const queueMicrotask = (callback: () => void) => void Promise.resolve().then(callback);

/** Timers, frames and the renderer's scheduler. What throws in them fails the journey. */
export function createClock({ setTimeout, clearTimeout, fail }: Outside) {
  const start = Date.now();
  const now = () => Date.now() - start;
  const running = new Map<number, { timer: unknown; due: number; ring: () => void }>();
  let lastId = 0;
  let isOff = false;

  let skipped = 0;
  const movedDate = new Proxy(Date, {
    construct: (date, parts, newTarget) =>
      Reflect.construct(date, parts.length > 0 ? parts : [date.now() + skipped], newTarget),
    get: (date, key) => (key === 'now' ? () => date.now() + skipped : Reflect.get(date, key)),
  });

  function run<Values extends unknown[]>(
    callback: (...values: Values) => void,
    { after = 0, isRepeated = false }: { after?: number; isRepeated?: boolean },
    ...values: Values
  ) {
    lastId += 1;
    const id = lastId;
    const wait = () => {
      if (isOff) return;
      const ring = () => {
        if (isRepeated) wait();
        else running.delete(id);
        try {
          callback(...values);
        } catch (error) {
          fail(error);
        }
      };
      running.set(id, { timer: setTimeout(ring, after), due: now() + after, ring });
    };
    wait();
    return id;
  }

  function cancel(id: number) {
    clearTimeout(running.get(id)?.timer);
    running.delete(id);
  }

  type Task = { isCancelled: boolean };
  type Callback = (...values: unknown[]) => void;

  return {
    globals: {
      Date: movedDate,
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
    /** Time passes at once. What was due meanwhile runs, once. */
    skip(milliseconds: number) {
      skipped += milliseconds;
      for (const [id, { timer, due, ring }] of [...running]) {
        if (due > now() || !running.has(id)) continue;
        clearTimeout(timer);
        ring();
      }
    },
    /** No timer runs any more: the phone is switched off, or Android has put the app into the background. */
    stop() {
      isOff = true;
      for (const id of running.keys()) cancel(id);
    },
  };
}
