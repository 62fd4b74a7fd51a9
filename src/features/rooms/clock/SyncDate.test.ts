import { SyncDate } from './SyncDate';

afterEach(() => jest.useRealTimers());

/** Answers after the given times, in milliseconds, halfway between question and answer by a clock that is an hour ahead. */
async function synchronize(roundtrips: (number | null)[], hurry = 0) {
  jest.useFakeTimers({ now: 0 });
  let count = 0;
  const date = new SyncDate({
    samplesCount: roundtrips.length,
    async getServerMsTimestamp() {
      const roundtrip = roundtrips[count++];
      if (roundtrip === null) throw new Error('No answer');
      // Slow answers are slow on one way only, which misleads.
      const outward = roundtrip > 100 ? roundtrip - 20 : roundtrip / 2;
      jest.setSystemTime(Date.now() + outward);
      const time = Date.now() + 3_600_000 + hurry;
      jest.setSystemTime(Date.now() + roundtrip - outward);
      return time;
    },
  });
  const isDone = date.synchronize();
  expect(date.isSyncing).toBe(true);
  await jest.runAllTimersAsync();
  await isDone;
  expect(date.isSyncing).toBe(false);
  return date;
}

it.each([
  ['leaves out answers that took unusually long', [40, 42, 38, 41, 39, 40, 43, 37, 40, 400], 3_600_000],
  ['takes all when they took equally long', [40, 40, 40], 3_600_000],
  ['does with those that came', [null, 40, null], 3_600_000],
  ['keeps the device’s time without any', [null, null], 0],
])('%s', async (_, roundtrips, offset) => {
  expect((await synchronize(roundtrips)).offset).toBe(offset);
});

it('tells whole milliseconds, and asks at least once', async () => {
  const date = await synchronize([40, 40], 0.5);
  jest.setSystemTime(1000);
  expect(date.now()).toBe(3_601_001);
  expect(() => new SyncDate({ samplesCount: 0 })).toThrow('samplesCount should be positive');
});
