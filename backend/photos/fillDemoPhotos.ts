import { randomUUID } from 'node:crypto';
import type { User } from '../database';
import { dayOf, timeZoneOf } from '../timeZones';

const DAY = 86_400_000;

const FIRST_TIME = 546;
const DAYS_AGO = [3, 40, 89, 131, 180, 222, 271, 320, 362, 411, 460, FIRST_TIME];

/** A year and a half before the mirror. The first time there was one from the side too. */
export function fillDemoPhotos(user: User, now: number) {
  const today = Date.parse(dayOf(new Date(now), timeZoneOf(user)));
  user.transformationPhotos = DAYS_AGO.flatMap(daysAgo => {
    const change = Math.round(100 * (1 - (daysAgo / FIRST_TIME) ** 1.7));
    const day = new Date(today - daysAgo * DAY).toISOString().slice(0, 10);
    const views = daysAgo === FIRST_TIME ? ['front', 'side'] : ['front'];
    return views.map(view => ({ id: randomUUID(), file: `${view}-${change}.jpg`, day }));
  });
}
