/** @jest-environment node */
import { createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';

async function createUser() {
  const backend = createBackend();
  await signUp(backend, 'ann');
  const send = sendTo(backend, 'ann');
  const change = (mutation: string, fields = 'id') => send({ query: `mutation { change: ${mutation} { ${fields} } }` });
  return {
    change,
    measure: (day: string, values: string) =>
      change(`saveMyBodyMeasurement(measurementCalendarDate: "${day}", bodyMeasurement: { ${values} })`),
    async read(fields: string) {
      const { data } = await send<{ me: Record<string, unknown> }>({ query: `{ me { ${fields} } }` });
      return data?.me;
    },
  };
}

it('keeps one record a day, of what was measured then, and the means of weeks and months', async () => {
  const { measure, read } = await createUser();
  await measure('2026-11-30', 'weight: 72');
  await measure('2026-12-06', 'weight: 71.5, arm: 30');
  await measure('2026-12-07', 'weight: 71');
  await measure('2026-12-06', 'weight: 71.3');
  await measure('2026-12-08', 'weight: 80');
  await measure('2026-12-08', 'weight: null');

  const DAY = 'measurementCalendarDate weight arm';
  const monday = { measurementCalendarDate: '2026-12-07', weight: 71, arm: null };
  const sunday = { measurementCalendarDate: '2026-12-06', weight: 71.3, arm: 30 };
  expect(await read(`bodyMeasurements(limit: 2, offset: 0) { ${DAY} }`)).toEqual({
    bodyMeasurements: [monday, sunday],
  });
  // Neither the day before nor the day after the week.
  expect(await read(`sevenDaysBodyMeasurements(endDate: "2026-12-06") { ${DAY} }`)).toEqual({
    sevenDaysBodyMeasurements: [sunday, { measurementCalendarDate: '2026-11-30', weight: 72, arm: null }],
  });
  const PERIOD = 'periodStartCalendarDate weight arm';
  expect(await read(`weeklyBodyMeasurements { ${PERIOD} } monthlyBodyMeasurements { ${PERIOD} }`)).toEqual({
    weeklyBodyMeasurements: [
      { periodStartCalendarDate: '2026-12-07', weight: 71, arm: null },
      { periodStartCalendarDate: '2026-11-30', weight: 71.7, arm: 30 },
    ],
    monthlyBodyMeasurements: [
      { periodStartCalendarDate: '2026-12-01', weight: 71.2, arm: 30 },
      { periodStartCalendarDate: '2026-11-01', weight: 72, arm: null },
    ],
  });
});

it('keeps objective and starting point apart, and changes only what it is given', async () => {
  const { change, read } = await createUser();
  expect(await read('bodyObjective { id }')).toEqual({ bodyObjective: null });
  await change('setMyBodyObjective(bodyMeasurement: { weight: 70, arm: 31 })');
  await change('setMyBodyObjective(bodyMeasurement: { weight: 69 })');
  await change('setMyBodyStartingPoint(bodyMeasurement: { weight: 78 })');
  expect(await read('bodyObjective { id weight arm } bodyStartingPoint { id weight arm }')).toEqual({
    bodyObjective: { id: 'ann-objective', weight: 69, arm: 31 },
    bodyStartingPoint: { id: 'ann-startingPoint', weight: 78, arm: null },
  });
});

it.each([
  ['2026-02-30', 'weight: 70'],
  ['yesterday', 'weight: 70'],
  ['2026-02-20', 'weight: 70, arm: 1000'],
  ['2026-02-20', 'weight: -1'],
])('refuses the measurement of %s, %s', async (day, values) => {
  const { measure, read } = await createUser();
  expect((await measure(day, values)).errors?.[0].extensions.code).toBe('BAD_USER_INPUT');
  expect(await read('bodyMeasurements(limit: 5, offset: 0) { id }')).toEqual({ bodyMeasurements: [] });
});
