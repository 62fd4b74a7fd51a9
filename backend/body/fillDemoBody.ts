import type { User } from '../database';
import { dayOf, timeZoneOf } from '../timeZones';
import type { BodyValues } from './records';

const DAY = 86_400_000;
const WEEKS = 78;

/** High hips are never measured again, and the chest has no objective. The thigh moves away from its own. */
const startingPoint = { weight: 78.4, waist: 88, chest: 97, thigh: 58, arm: 29.5, highHips: 94, butt: 103 };
const objective = { weight: 70, waist: 78, thigh: 56, arm: 31, highHips: 88, butt: 97 };
const today = { weight: 71.8, waist: 80.5, chest: 94, thigh: 59.5, arm: 30.6, butt: 98.5 };

/** A year and a half on the scales: every Monday and, lately, on some Thursdays. The tape comes out once a month. */
export function fillDemoBody(user: User, now: number) {
  const thisDay = Date.parse(dayOf(new Date(now), timeZoneOf(user)));
  const monday = thisDay - ((new Date(thisDay).getUTCDay() + 6) % 7) * DAY;
  user.body = { measurements: {}, objective, startingPoint };

  for (let week = WEEKS; week >= 0; week--) {
    // On holiday nobody weighs.
    if (week % 26 === 20) continue;
    const progress = 1 - (week / WEEKS) ** 1.7;
    const weight = valueAt('weight', progress) + wobble(week);
    const values: BodyValues = { weight: round(weight) };
    if (week % 4 === 0) {
      for (const part of ['waist', 'chest', 'thigh', 'arm', 'butt'] as const) {
        values[part] = round(valueAt(part, progress) + wobble(week + part.length) / 2);
      }
    }
    record(monday - week * 7 * DAY, values);
    if (week > 0 && week < 9 && week % 2 === 1) {
      record(monday + (3 - week * 7) * DAY, { weight: round(weight - 0.4 + wobble(week + 0.5) / 2) });
    }
  }

  function record(day: number, values: BodyValues) {
    user.body.measurements[new Date(day).toISOString().slice(0, 10)] = values;
  }
}

const valueAt = (part: keyof typeof today, progress: number) =>
  startingPoint[part] + (today[part] - startingPoint[part]) * progress;

/** Good weeks and bad ones, none today. */
const wobble = (week: number) => 0.7 * Math.sin(week * 0.8) + 0.3 * Math.sin(week * 2.3);

const round = (value: number) => Math.round(value * 10) / 10;
