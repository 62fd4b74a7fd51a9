/*
 * Runs the outbox against a backend whose database the tests can read: requests are stored, sent
 * through a test client, and judged by the seconds the backend has counted and by what is left in
 * the store. `start` signs up two users and signs in ada, so ben's requests show what happens to
 * those of somebody else. Faults added to the backend stand for cut connections, lost answers and
 * refusals; the lasting ones are cleared before the delivery that is to succeed.
 */
import { waitFor } from '@testing-library/react-native';
import { dateService } from '~/core/dates/dateService';
import { graphql } from '~/core/graphql';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { ActivityKind, ActivitySource } from '~/core/schemaEnums';
import { storage } from '~/platform/storage';
import { createTestClient } from '~/test/createTestClient';
import { identity, setIdentityUser } from '~/test/identity';
import { createBackend } from '../../../backend/createBackend';
import { signUp } from '../../../backend/testing/sendTo';
import { deliverOutbox, onAnswer, sendUntilAnswered } from './outbox';
import { createRequest, getStoredRequests, inPlace, storeRequests } from './storedRequests';

const ADD_TIME = graphql(`
  mutation addTime($seconds: Int!, $source: ActivitySource!, $kind: ActivityKind!) {
    addActiveTime(activeTimeInSeconds: $seconds, activitySource: $source, activityKind: $kind)
  }
`);
const RENAME = graphql(`
  mutation rename($name: String!) { updateUser(updateUserData: { firstName: $name }) { id firstName } }
`);
const ADD_TIMES = graphql(`
  mutation addTimes($input: BatchAddActiveTimesInput!) { batchAddActiveTimes(input: $input) { success } }
`);
const time = { seconds: 300, source: ActivitySource.ViewingTime, kind: ActivityKind.Qrn };

const signIn = (uid: string) => setIdentityUser({ uid, email: null, providerIds: [] });

async function start() {
  const backend = createBackend();
  for (const uid of ['ada', 'ben']) await signUp(backend, uid);
  signIn('ada');
  // Undefined for a user the backend doesn't know, 0 for one without any times.
  const getSeconds = (uid: string) =>
    backend.database.users.get(uid)?.activeTimes.reduce((sum, { seconds }) => sum + seconds, 0);
  return { backend, getSeconds, client: createTestClient(backend, identity) };
}

beforeEach(() => void jest.spyOn(console, 'warn').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

it.each([
  ['never arrived', { isNetworkCut: true }],
  ['lost its answer', { isAnswerLost: true }],
  ['met a broken proxy', { httpStatus: 502 }],
  ['met a fault of the server', { code: 'INTERNAL_SERVER_ERROR' }],
  ['came with a token that was refused', { code: 'UNAUTHENTICATED', status: 401 }],
])('sends a request that %s again until it is accepted, and the server counts it once', async (_, fault) => {
  const { backend, client, getSeconds } = await start();
  const onTime = jest.fn();
  const stop = onAnswer(ADD_TIME, onTime);
  backend.faults.add({ operation: 'addTime', isLasting: true, ...fault });
  await sendUntilAnswered(client, ADD_TIME, time, { key: 'time' });
  // `sendUntilAnswered` ends as soon as the request is kept, while the first attempt still runs.
  // This empty task takes its turn behind it in the same place, so the delivery below is a second
  // attempt.
  await inPlace('time', async () => {});
  await deliverOutbox(client);
  expect(onTime).not.toHaveBeenCalled();

  backend.faults.clear();
  await deliverOutbox(client);
  stop();

  // Where only the answer was lost, the server had the request before. 300 instead of 600 or more
  // shows that the same key counts once.
  expect(getSeconds('ada')).toBe(300);
  // One call in all: failed attempts aren't told to listeners. `isRepeated` is true because the
  // answer came to `deliverOutbox`, not to the first attempt.
  expect(onTime.mock.calls).toEqual([[{ variables: time, data: { addActiveTime: true }, isRepeated: true }]]);
  expect(await getStoredRequests()).toEqual([]);
});

it('gives up what the server refuses', async () => {
  const { backend, client } = await start();
  const onTime = jest.fn();
  const stop = onAnswer(ADD_TIME, onTime);
  backend.faults.add({ operation: 'addTime', code: 'REFUSED' });
  await sendUntilAnswered(client, ADD_TIME, time);
  // The refusal arrives after `sendUntilAnswered` has ended, so it has to be waited for.
  await waitFor(() => expect(onTime).toHaveBeenCalledWith(expect.objectContaining({ error: expect.any(Error) })));
  stop();

  expect(await getStoredRequests()).toEqual([]);
});

it('keeps each part of a refused batch, even if the app is killed right then', async () => {
  const { backend, client, getSeconds } = await start();
  const activeTimes = [100, 200].map(seconds => ({
    ...time,
    seconds,
    date: new Date().toISOString(),
    timezone: 'UTC',
  }));
  backend.faults.add({ operation: 'addTimes', code: 'REFUSED' });
  // The batch has to meet the refusal, but its parts the cut network: they must still be unsent
  // when the app is killed.
  backend.faults.add({ isNetworkCut: true, isLasting: true });
  await sendUntilAnswered(client, ADD_TIMES, { input: { activeTimes } }, { key: 'times', isBatch: true });
  // Of all that follows, only the first step reaches the disk.
  const { setItem } = storage;
  // The first write goes to the real `setItem`, later ones resolve without storing anything. So
  // the batch has to leave and its parts have to arrive in one write: with two, the second would
  // be lost.
  const write = jest.spyOn(storage, 'setItem').mockResolvedValue().mockImplementationOnce(setItem);
  await inPlace('times', async () => {});
  await waitFor(() => expect(write).toHaveBeenCalled());

  write.mockRestore();
  backend.faults.clear();
  await deliverOutbox(client);
  // 100 + 200: both parts were delivered, each once.
  expect(getSeconds('ada')).toBe(300);
});

it('takes breakdowns on a week of days for a refusal, however far the clock leaps', async () => {
  const { backend, client } = await start();
  backend.faults.add({ operation: 'addTime', code: 'INTERNAL_SERVER_ERROR', isLasting: true });
  await storeRequests([createRequest(ADD_TIME, time)]);
  const getToday = jest.spyOn(dateService, 'getToday');
  // Eight deliveries on seven different days: the 1st comes twice but counts once, and the leap
  // from the 2nd to the 20th adds a single day. The request is still kept then, and goes on the
  // eighth day, the 25th.
  for (const day of ['01', '01', '02', '20', '21', '22', '23', '24']) {
    getToday.mockReturnValue(`2026-12-${day}`);
    await deliverOutbox(client);
    expect(await getStoredRequests()).toHaveLength(1);
  }
  getToday.mockReturnValue('2026-12-25');
  await deliverOutbox(client);
  expect(await getStoredRequests()).toEqual([]);
});

// The first text is valid JSON but no list, the second breaks off and can't be parsed. Storing has
// to replace both instead of failing.
it.each(['{"a":1}', '[{'])('begins anew where %s is stored', async text => {
  const { client, getSeconds } = await start();
  await storage.setItem(AsyncStorageKey.outbox, text);
  await storeRequests([createRequest(ADD_TIME, time)]);
  await deliverOutbox(client);
  expect(getSeconds('ada')).toBe(300);
});

it('sends at once what a full device can’t keep, and leaves it to its caller when no answer comes', async () => {
  const { backend, client, getSeconds } = await start();
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'));
  backend.faults.add({ operation: 'addTime', isAnswerLost: true, isLasting: true });
  // The request can't be kept, so it is sent while the caller waits. As no answer comes either,
  // the storage's error is thrown on to the caller.
  await expect(sendUntilAnswered(client, ADD_TIME, time, { key: 'time' })).rejects.toThrow('The disk is full');

  backend.faults.clear();
  // The disk is still full. The caller repeats the change with the same key, by which the server
  // knows what it has already carried out; a new key would make 600.
  await sendUntilAnswered(client, ADD_TIME, time, { key: 'time' });
  expect(getSeconds('ada')).toBe(300);
});

it('keeps a request until its own user is signed in', async () => {
  const { client, getSeconds } = await start();
  // Ada is signed in, so `sendStored` sends nothing for ben, and `deliverOutbox` passes over his
  // request.
  await sendUntilAnswered(client, ADD_TIME, time, { uid: 'ben' });
  await deliverOutbox(client);
  expect([getSeconds('ada'), getSeconds('ben')]).toEqual([0, 0]);

  signIn('ben');
  await deliverOutbox(client);
  expect([getSeconds('ada'), getSeconds('ben')]).toEqual([0, 300]);
});

it.each([
  ['once it is accepted', undefined, 300],
  ['never when it is refused', { operation: 'rename', code: 'REFUSED' }, 0],
])('sends what follows a request %s', async (_, fault, seconds) => {
  const { backend, client, getSeconds } = await start();
  const rename = createRequest(RENAME, { name: 'Ada' });
  // `deliverOutbox` passes over a request with `after`, but reads the store again after each
  // round. Once the rename is accepted, the time goes out in the next round; when it is refused,
  // the time is dropped with it.
  await storeRequests([rename, createRequest(ADD_TIME, time, { after: rename.key })]);
  if (fault) backend.faults.add(fault);
  await deliverOutbox(client);

  expect(getSeconds('ada')).toBe(seconds);
  expect(await getStoredRequests()).toEqual([]);
});

it('keeps only the last of several changes to one thing', async () => {
  await start();
  const [first, last] = ['Ada', 'Adèle'].map(name => createRequest(RENAME, { name }, { place: 'name' }));
  const others = createRequest(RENAME, { name: 'Ben' }, { place: 'name', uid: 'ben' });
  // Three calls at once must not overwrite each other's requests. `last` takes the place of
  // `first`, and the time that was to follow `first` goes, too. Ben's request has the same place
  // but another user, so it stays.
  await Promise.all(
    [[first, others], [createRequest(ADD_TIME, time, { after: first.key })], [last]].map(storeRequests),
  );

  expect((await getStoredRequests()).map(({ key }) => key)).toEqual([others.key, last.key]);
});
