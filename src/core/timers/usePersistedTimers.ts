import { useEffect, useEffectEvent, useRef } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { storage } from '~/platform/storage';
import type { Timer, TimersById } from './timer';

const serialize = (timersById: TimersById) =>
  JSON.stringify(Object.fromEntries(Object.entries(timersById).filter(([, timer]) => timer?.persist)));

const reviveDate = (key: string, value: unknown) =>
  key === 'startDate' || key === 'expiryDate' ? new Date(String(value)) : value;

/** The app was closed while the end was being saved, which goes on without the stopwatch. */
const isBeingEnded = (timer?: Timer) => timer?.timerType === 'STOPWATCH' && !!timer.end && !timer.end.hasFailed;

async function readTimers(): Promise<TimersById> {
  const text = await storage.getItem(AsyncStorageKey.timersById);
  return text ? JSON.parse(text, reviveDate) : {};
}

/** Timers marked `persist` outlive the app. What could not be read stays as it is until there is something new to keep. */
export function usePersistedTimers(timersById: TimersById, onRestored: (stored: TimersById) => void) {
  const savedText = useRef<string>(undefined);

  const restore = useEffectEvent((stored: TimersById) => {
    savedText.current = serialize(stored);
    onRestored(Object.fromEntries(Object.entries(stored).filter(([, timer]) => !isBeingEnded(timer))));
  });

  useEffect(() => {
    readTimers()
      .catch((error): TimersById => {
        recordSilently('Restoring timers')(error);
        return {};
      })
      .then(stored => restore(stored));
  }, []);

  useEffect(() => {
    const text = serialize(timersById);
    if (savedText.current === undefined || savedText.current === text) return;
    savedText.current = text;
    storage.setItem(AsyncStorageKey.timersById, text).catch(recordSilently('Storing timers'));
  }, [timersById]);
}
