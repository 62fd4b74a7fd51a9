import { AppState } from 'react-native';

const DAY_MS = 24 * 60 * 60 * 1000;
/** No date that the app asks for, and before 2038, from when on the engine takes the clock of an earlier year. */
const FAR_AWAY = Date.UTC(2032, 5, 1);

/**
 * The phones' engine keeps the clock's offset for the last 32 spans of time that were asked for, also when the phone has
 * moved to another time zone meanwhile. Others push them out: too far from each other to become one span.
 */
export function followTimeZone() {
  AppState.addEventListener('change', state => {
    if (state !== 'active') return;
    for (let span = 0; span < 40; span += 1) new Date(FAR_AWAY + span * 50 * DAY_MS).getTimezoneOffset();
  });
}
