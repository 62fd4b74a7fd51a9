import type { ApolloClient } from '@apollo/client';
import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import type { Store } from '@reduxjs/toolkit';
import { randomUUID } from 'expo-crypto';
import { sendChange } from '~/core/client/sendChange';
import { dateService } from '~/core/dates/dateService';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { storeSlicesNow } from '~/core/persistence/persistSlices';
import { ActivitySource } from '~/core/schemaEnums';
import { userSelector } from '~/features/user/userSlice';
import { deviceEvents } from '~/platform/deviceEvents';
import { BATCH_ACTIVE_TIME, GET_GLOBAL_ACTIVITY, LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES } from './documents';
import { fetchMyActivity } from './fetchMyActivity';
import { myActivityCopy } from './myActivityCopy';
import {
  clearActiveTimes,
  getDeviceTimeZone,
  type PendingActiveTime,
  pendingActiveTimesByKeySelector,
  pendingViewedVideosSelector,
  removeViewedVideosFromQueue,
  replacePendingActivities,
} from './pendingActivitiesSlice';
import { showActiveTimeChanges } from './showActiveTimeChanges';

/** What is asked of the store. */
export type PendingActivitiesState = Parameters<typeof userSelector>[0] &
  Parameters<typeof pendingViewedVideosSelector>[0];
export type PendingActivitiesStore = Store<PendingActivitiesState>;

const MOST_SEEN_VIDEOS = 30;
const MOST_ACTIVE_TIMES = 50;

type Entry = { userId?: string; requestId?: string };

/** What the signed-in user may send. Entries of older versions of the app don't tell whose they are. */
function getOwn<E extends Entry>(entries: E[], { getState }: PendingActivitiesStore) {
  const userId = userSelector(getState())?.id;
  return entries.filter(entry => !entry.userId || entry.userId === userId).map(entry => ({ ...entry, userId }));
}

type Request<E> = { id: string; isRepeated: boolean; entries: (E & { requestId: string })[] };

/**
 * Divides entries among requests. What was sent before without an answer goes in the same request again, under the same
 * id: the server counts it once, whether or not it had arrived.
 */
function makeRequests<E extends Entry>(entries: E[], size: number) {
  const requests = new Map<string, Request<E>>();
  let newId = randomUUID();
  for (const entry of entries) {
    if (requests.get(newId)?.entries.length === size) newId = randomUUID();
    const id = entry.requestId ?? newId;
    const request = requests.get(id) ?? { id, isRepeated: !!entry.requestId, entries: [] };
    request.entries.push({ ...entry, requestId: id });
    requests.set(id, request);
  }
  return [...requests.values()];
}

const withoutRequest = <E extends Entry>(entry: E) => ({ ...entry, requestId: undefined });

/** The newest first, if there are many. */
export async function saveSeenVideos(client: ApolloClient, store: PendingActivitiesStore) {
  const videos = getOwn(pendingViewedVideosSelector(store.getState()), store);
  if (videos.length > MOST_SEEN_VIDEOS) reportManyVideos(videos);
  const sent = videos.filter(({ requestId }) => requestId);
  const unsent = videos.filter(({ requestId }) => !requestId);
  const newest = unsent.slice(Math.max(0, unsent.length + sent.length - MOST_SEEN_VIDEOS));
  const requests = makeRequests([...sent, ...newest], MOST_SEEN_VIDEOS);
  if (requests.length === 0) return;

  store.dispatch(replacePendingActivities({ viewedVideos: requests.flatMap(({ entries }) => entries) }));
  await storeSlicesNow(store);

  await Promise.all(
    requests.map(async ({ id, entries }) => {
      const seenVideoActivities = entries.map(({ videoId, date }) => ({ videoId, date }));
      const variables = { seenVideoActivities };
      const { data, error } = await sendChange(client, LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES, variables, {
        context: { idempotencyKey: id },
      });
      if (data) store.dispatch(removeViewedVideosFromQueue(entries.map(({ pendingEventId }) => pendingEventId)));
      if (CombinedGraphQLErrors.is(error)) {
        store.dispatch(replacePendingActivities({ viewedVideos: entries.map(withoutRequest) }));
      }
      if (CombinedGraphQLErrors.is(error) || ServerError.is(error)) {
        handleError({ record: { error, context: 'useSavePendingActivity' }, errorMessageAlreadyShown: true });
      }
    }),
  );
}

function reportManyVideos(videos: { date: string }[]) {
  const context = 'useSavePendingActivity';
  const [first, last] = [videos[0], videos[videos.length - 1]];
  errorReporting.recordLog(`${videos.length} pending videos in queue (first: ${first.date} ; last: ${last.date})`, {
    context,
  });
  errorReporting.recordError(new Error('Lot of pending videos in queue'), { context });
}

type KeyedActiveTime = Required<Omit<PendingActiveTime, 'calendarDate' | 'userId' | 'requestId'>> &
  Entry & { key: string };

/** With all that the server asks for, which must be the same when it is sent again. */
const complete = ([key, { calendarDate, ...entry }]: [string, PendingActiveTime]): KeyedActiveTime => ({
  ...entry,
  key,
  date: entry.date ?? dateService.setNowTime(calendarDate ?? new Date()).toISOString(),
  timezone: entry.timezone ?? getDeviceTimeZone(),
});

const byKey = (entries: KeyedActiveTime[]) => Object.fromEntries(entries.map(({ key, ...entry }) => [key, entry]));

export async function saveActiveTimes(client: ApolloClient, store: PendingActivitiesStore) {
  const stored = Object.entries(pendingActiveTimesByKeySelector(store.getState()));
  const requests = makeRequests(getOwn(stored.map(complete), store), MOST_ACTIVE_TIMES);
  if (requests.length === 0) return;

  store.dispatch(replacePendingActivities({ activeTimes: byKey(requests.flatMap(({ entries }) => entries)) }));
  await storeSlicesNow(store);

  const results = await Promise.all(requests.map(request => sendActiveTimes(client, store, request)));
  const { error } = results.find(result => result.error) ?? {};
  if (error) handleError({ record: { error, context: 'Saving pending activity' }, errorMessageAlreadyShown: true });
  if (results.some(result => result.mayBeKnown)) await fetchFiguresAnew(client);
}

async function sendActiveTimes(
  client: ApolloClient,
  store: PendingActivitiesStore,
  { id, entries, isRepeated }: Request<KeyedActiveTime>,
): Promise<{ error?: unknown; mayBeKnown?: boolean }> {
  const activeTimes = entries.map(({ activeTime, timezone, date, activityKind }) => ({
    seconds: activeTime,
    source: ActivitySource.ViewingTime,
    timezone,
    date,
    kind: activityKind,
  }));
  const context = { ignoreNetworkError: true, silentErrorHandling: true, idempotencyKey: id };
  const { data, error } = await sendChange(client, BATCH_ACTIVE_TIME, { input: { activeTimes } }, { context });

  if (data?.batchAddActiveTimes.success) {
    store.dispatch(clearActiveTimes(entries.map(({ key }) => key)));
    if (isRepeated) return { mayBeKnown: true };
    const changes = entries.map(({ activeTime: addedTime, date, activityKind }) => ({
      addedTime,
      date: dateService.parseDate(date),
      activityKind,
    }));
    await showActiveTimeChanges(client.cache, changes);
  } else if (data || CombinedGraphQLErrors.is(error)) {
    // Refused. The server would answer the same request in the same way for ever.
    store.dispatch(replacePendingActivities({ activeTimes: byKey(entries.map(withoutRequest)) }));
  }
  return { error };
}

/** The figures may have been fetched since the first attempt, and hold the time already. */
async function fetchFiguresAnew(client: ApolloClient) {
  const context = { ignoreNetworkError: true, silentErrorHandling: true };
  try {
    const thisYear = { input: { year: new Date().getFullYear() } };
    await Promise.all(
      [undefined, thisYear].map(variables =>
        client.query({ query: GET_GLOBAL_ACTIVITY, variables, fetchPolicy: 'network-only', context }),
      ),
    );
    if (await myActivityCopy.read()) await fetchMyActivity(client, context);
  } finally {
    deviceEvents.emit('RELOAD_PERSISTED_ACTIVITY_DATA');
  }
}
