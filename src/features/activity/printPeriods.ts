import { text } from 'node:stream/consumers';
import { addToPeriods } from './addToPeriods';
import type { ActivityForPeriodData } from './documents';
import { getCurrentPeriods } from './periodStarts';

/** Run by the test in a process of its own for each time zone: what the app makes of each moment. */
async function print() {
  const moments: { now: string; data: ActivityForPeriodData }[] = JSON.parse(await text(process.stdin));
  const results = moments.map(({ now, data }) => ({
    periods: getCurrentPeriods(new Date(now)),
    data: addToPeriods(data, { addedTime: 60, date: new Date(now), activityKind: 'QRN' }),
  }));
  console.log(JSON.stringify(results));
}

void print();
