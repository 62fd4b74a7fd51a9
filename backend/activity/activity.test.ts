/** @jest-environment node */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DEMO_EMAIL } from '../content/demoAccount';
import { type Backend, createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';

const HOUR = 3600;

const ADD = `mutation ($input: BatchAddActiveTimesInput!) { batchAddActiveTimes(input: $input) { success } }`;

const addition = (date: string, seconds = 60, source = 'VIEWING_TIME', kind = 'QRN') => ({
  date,
  seconds,
  source,
  kind,
  timezone: 'Europe/Paris',
});

/** Ann's phone. Every request says where it is. */
async function setUp(timezone = 'Europe/Paris', backend = createBackend()) {
  await signUp(backend, 'ann');
  const send = sendTo(backend, 'ann', { 'qrn-client-timezone': timezone });
  return {
    backend,
    send,
    async add(...activeTimes: ReturnType<typeof addition>[]) {
      const { errors } = await send({ query: ADD, variables: { input: { activeTimes } } });
      return errors?.[0].message;
    },
    async read(query: string) {
      const { data, errors } = await send({ query: `{ ${query} }` });
      return errors ?? data;
    },
  };
}

describe('sums follow the calendar of the user', () => {
  const DAYS = 'activeTimePerDay { periodStartDate activeTimeInSecondsForPeriod }';

  it.each([
    ['Europe/Paris', 'summer time begins', '2026-03-22T23:00:00.000Z', '2026-03-28T23:00:00.000Z', '2026-03-29T22:00Z'],
    ['America/Los_Angeles', 'it ends', '2026-10-26T07:00:00.000Z', '2026-11-01T07:00:00.000Z', '2026-11-02T08:00Z'],
    ['Pacific/Auckland', 'a year ends', '2026-12-27T11:00:00.000Z', '2027-01-02T11:00:00.000Z', '2027-01-03T11:00Z'],
  ])('in %s when %s', async (timezone, _, monday, sunday, nextMonday) => {
    const { add, read } = await setUp(timezone);
    const lastMinute = new Date(Date.parse(nextMonday) - 60_000).toISOString();
    await add(addition(monday, 10), addition(sunday, 20), addition(lastMinute, 30), addition(nextMonday, 40));

    const days = (seconds: (number | undefined)[]) =>
      seconds.map(sum => expect.objectContaining({ activeTimeInSecondsForPeriod: sum ?? 0 }));
    expect(await read(`sevenDaysActivity(startDate: "${monday}") { ${DAYS} }`)).toEqual({
      sevenDaysActivity: {
        activeTimePerDay: [...days([10, 0, 0, 0, 0, 0]), { periodStartDate: sunday, activeTimeInSecondsForPeriod: 50 }],
      },
    });
    expect(
      await read(`fourWeeksActivity(startDate: "${monday}") { activeTimePerWeek { activeTimeInSecondsForPeriod } }`),
    ).toEqual({ fourWeeksActivity: { activeTimePerWeek: days([60, 40, 0, 0]) } });
  });

  it('in months and years', async () => {
    const { add, read } = await setUp('Pacific/Auckland');
    await add(addition('2026-12-31T10:59:59Z', 10), addition('2026-12-31T11:00:00Z', 20, 'MANUAL_INPUT', 'GYM'));
    const months = 'input: { startDate: "2026-11-30T11:00:00Z", endDate: "2027-01-31T10:59:59.999Z" }';
    const kinds = 'activeTimeInSecondsForPeriodByKind { kind activeTimeInSeconds }';
    const total = 'activeTimeInSeconds';

    expect(
      await read(`
        monthsActivity(${months}) { activeTimePerMonth { periodStartDate ${kinds} } }
        before: allTimeActivity(input: { year: 2026 }) { ${total} }
        after: allTimeActivity(input: { year: 2027 }) { ${total} }
        all: allTimeActivity { id ${total} }
        same: allTimeActivity(input: {}) { id ${total} }
      `),
    ).toEqual({
      monthsActivity: {
        activeTimePerMonth: [
          {
            periodStartDate: '2026-11-30T11:00:00.000Z',
            activeTimeInSecondsForPeriodByKind: [{ kind: 'QRN', activeTimeInSeconds: 10 }],
          },
          {
            periodStartDate: '2026-12-31T11:00:00.000Z',
            activeTimeInSecondsForPeriodByKind: [{ kind: 'GYM', activeTimeInSeconds: 20 }],
          },
        ],
      },
      before: { activeTimeInSeconds: 10 },
      after: { activeTimeInSeconds: 20 },
      all: { id: 'ann-all-time', activeTimeInSeconds: 30 },
      same: { id: 'ann-all-time', activeTimeInSeconds: 30 },
    });
  });
});

it.each([
  ['six hours by hand', [addition('2026-05-04T08:00Z', 6 * HOUR, 'MANUAL_INPUT')], undefined],
  ['more than that', [addition('2026-05-04T08:00Z', 6 * HOUR + 1, 'MANUAL_INPUT')], 'TOO_LARGE_ACTIVE_TIME'],
  [
    'more than that in one day',
    [addition('2026-05-03T22:00Z', 4 * HOUR), addition('2026-05-04T21:59Z', 2 * HOUR + 1, 'MANUAL_INPUT')],
    'REACHED_MAX_CUMULATED_ACTIVE_TIME_PER_DAY',
  ],
  [
    'as much in two days',
    [addition('2026-05-03T21:59Z', 4 * HOUR), addition('2026-05-04T21:59Z', 2 * HOUR + 1, 'MANUAL_INPUT')],
    undefined,
  ],
  ['a long day that the app measured', [addition('2026-05-04T08:00Z', 7 * HOUR)], undefined],
  [
    'less than nothing',
    [addition('2026-05-04T08:00Z'), addition('2026-05-04T08:00Z', -60)],
    'INVALID_ACTIVE_TIME: -60 s',
  ],
])('%s: all is added, or nothing', async (_, additions, refusal) => {
  const { add, read } = await setUp();
  expect(await add(...additions)).toBe(refusal);
  const sum = additions.reduce((total, { seconds }) => total + seconds, 0);
  expect(await read('allTimeActivity { activeTimeInSeconds }')).toEqual({
    allTimeActivity: { activeTimeInSeconds: refusal ? 0 : sum },
  });
});

it("deletes a kind's time of one day and tells how much it was", async () => {
  const { add, read, send } = await setUp();
  await add(
    addition('2026-03-28T23:00Z', 10),
    addition('2026-03-29T21:59Z', 20),
    addition('2026-03-29T22:00Z', 40),
    addition('2026-03-29T10:00Z', 80, 'MANUAL_INPUT', 'GYM'),
  );
  const query = `mutation {
    deleteActiveTime(input: { startDate: "2026-03-28T23:00:00.000Z", activityKind: QRN }) { deletedActiveTimeInSeconds }
  }`;
  expect(await send({ query })).toEqual({ data: { deleteActiveTime: { deletedActiveTimeInSeconds: 30 } } });
  expect(await send({ query })).toEqual({ data: { deleteActiveTime: { deletedActiveTimeInSeconds: 0 } } });
  expect(await read('allTimeActivity { activeTimeInSeconds }')).toEqual({
    allTimeActivity: { activeTimeInSeconds: 120 },
  });
});

it('counts once what is sent again, after a lost answer, in a batch and after a restart', async () => {
  const dataFolder = mkdtempSync(join(tmpdir(), 'halvora-'));
  const request = { query: ADD, variables: { input: { activeTimes: [addition('2026-05-04T08:00Z')] } } };
  const other = { query: ADD, variables: { input: { activeTimes: [addition('2026-05-05T08:00Z')] } } };
  const resend = (backend: Backend) => sendTo(backend, 'ann', { 'idempotency-key': 'key' });
  const success = { data: { batchAddActiveTimes: { success: true } } };

  const first = createBackend({ dataFolder });
  await signUp(first, 'ann');
  first.faults.add({ isAnswerLost: true });
  await expect(resend(first)(request)).rejects.toThrow('Network request failed');
  expect(await resend(first)([request, other])).toEqual([success, success]);
  first.close();

  const second = createBackend({ dataFolder });
  expect(await resend(second)(request)).toEqual(success);
  expect(second.database.users.get('ann')?.activeTimes).toHaveLength(2);
  rmSync(dataFolder, { recursive: true });
});

it('keeps the videos seen and the programs finished', async () => {
  const { backend, read, send } = await setUp();
  const date = new Date().toISOString();
  const finishedPrograms = ['back-to-it', 'move-freely', 'back-to-it'].map(programId => ({ programId, date }));
  backend.database.users.get('ann')?.finishedPrograms.push(...finishedPrograms);
  const { errors } = await send({
    query: `mutation {
      createUserSeenVideoActivities(seenVideoActivities: [
        { videoId: "plank", date: "2026-05-04T08:00Z" }
        { videoId: "gone", date: "2026-05-04T09:00Z" }
        { videoId: "squat", date: "2026-05-31T21:59Z" }
        { videoId: "squat", date: "2026-05-31T22:00Z" }
      ])
      increaseViewCount(videoId: "plank")
    }`,
  });
  expect(errors).toBeUndefined();

  const may = 'input: { startDate: "2026-04-30T22:00:00.000Z", endDate: "2026-05-31T21:59:59.999Z" }';
  const entry = (id: string) => ({ video: { id } });
  expect(
    await read(`
      me { seenVideoActivityHistory(${may}) {
        first: seenVideoActivities(limit: 1, offset: 0) { video { id } }
        rest: seenVideoActivities(limit: 10, offset: 1) { video { id } }
      } }
      allTimeActivity {
        seenVideosCount finishedProgramsCount
        finishedPrograms(limit: 6, offset: 0) { program { id } finishCount }
      }
    `),
  ).toEqual({
    me: { seenVideoActivityHistory: { first: [entry('squat')], rest: [entry('plank')] } },
    allTimeActivity: {
      seenVideosCount: 3,
      finishedProgramsCount: 3,
      finishedPrograms: expect.arrayContaining([
        { program: { id: 'back-to-it' }, finishCount: 2 },
        { program: { id: 'move-freely' }, finishCount: 1 },
      ]),
    },
  });
});

it('fills the demo account, and no other', async () => {
  const backend = createBackend();
  const read = async (uid: string) => {
    await signUp(backend, uid);
    const { data } = await sendTo(
      backend,
      uid,
    )({
      query: `{
        me { email enrolledPrograms(limit: 4, offset: 0) { myProgress { nextSession { __typename } } } }
        allTimeActivity { seenVideosCount finishedPrograms(limit: 20, offset: 0) { finishCount } }
      }`,
    });
    return data;
  };

  expect(await read('ann')).toEqual({
    me: { email: 'ann@halvora.example', enrolledPrograms: [] },
    allTimeActivity: { seenVideosCount: 0, finishedPrograms: [] },
  });
  expect(await read('demo')).toEqual({
    me: {
      email: DEMO_EMAIL,
      enrolledPrograms: expect.arrayContaining([{ myProgress: { nextSession: { __typename: 'Session' } } }]),
    },
    allTimeActivity: {
      seenVideosCount: expect.any(Number),
      finishedPrograms: expect.arrayContaining([{ finishCount: 2 }]),
    },
  });
});
