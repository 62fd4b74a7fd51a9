import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import type { Store, UnknownAction } from '@reduxjs/toolkit';
import { randomUUID } from 'expo-crypto';
import { sendUntilAnswered } from '~/core/client/outbox';
import { getStoredRequests } from '~/core/client/storedRequests';
import { dateService } from '~/core/dates/dateService';
import { errorReporting } from '~/core/errors/errorReporting';
import { readSliceNow, storeSlicesNow } from '~/core/persistence/persistSlices';
import { ActivitySource } from '~/core/schemaEnums';
import { userSelector } from '~/features/user/userSlice';
import { createQueue } from '~/platform/createQueue';
import { identity } from '~/platform/identity';
import { storage } from '~/platform/storage';
import { BATCH_ACTIVE_TIME, LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES } from './documents';
import {
  clearActiveTimes,
  getDeviceTimeZone,
  type PendingActiveTime,
  type PendingViewedVideo,
  pendingActiveTimesByKeySelector,
  pendingViewedVideosSelector,
  removeViewedVideosFromQueue,
  replacePendingActivities,
} from './pendingActivitiesSlice';

/** What is asked of the store. */
export type PendingActivitiesState = Parameters<typeof userSelector>[0] &
  Parameters<typeof pendingViewedVideosSelector>[0];
export type PendingActivitiesStore = Store<PendingActivitiesState>;

const MOST_SEEN_VIDEOS = 30;
const MOST_ACTIVE_TIMES = 50;

const inTurn = createQueue();

/**
 * Stores the queue as it is now, and hands what the signed-in user may send to the outbox. No timer is waited for: on
 * phones they stand still once the user has left.
 *
 * With `filmEnd`, it does so once that has come, and no other tab of the browser does until then: the one that comes to
 * the front would miss the last seconds of what is watched in this one, or send them twice.
 */
export const savePendingActivities = (client: ApolloClient, store: PendingActivitiesStore, filmEnd?: Promise<void>) =>
  storage.alone(async () => {
    // Not in the queue: on phones, others save while a film plays.
    await filmEnd;
    await inTurn(async () => {
      await storeSlicesNow(store);
      await readSliceNow(store, 'pendingActivities');
      await saveSeenVideos(client, store);
      await saveActiveTimes(client, store);
    });
  });

type Entry = { uid?: string; userId?: string; requestId?: string };

/** What the signed-in user may send. Entries of the oldest versions of the app don't tell whose they are. */
function getOwn<E extends Entry>(entries: E[], { getState }: PendingActivitiesStore) {
  const uid = identity.currentUser?.uid;
  const userId = userSelector(getState())?.id;
  return entries.filter(entry =>
    entry.uid ? entry.uid === uid : userId && (!entry.userId || entry.userId === userId),
  );
}

type Request<E> = { id: string; wasMadeBefore: boolean; entries: (E & { requestId: string })[] };

/** Divides entries among requests. What was put into one before stays in it: it may have been sent. */
function makeRequests<E extends Entry>(entries: E[], size: number) {
  const requests = new Map<string, Request<E>>();
  let newId = randomUUID();
  for (const entry of entries) {
    if (requests.get(newId)?.entries.length === size) newId = randomUUID();
    const id = entry.requestId ?? newId;
    const request = requests.get(id) ?? { id, wasMadeBefore: !!entry.requestId, entries: [] };
    request.entries.push({ ...entry, requestId: id });
    requests.set(id, request);
  }
  return [...requests.values()];
}

type HandOver<E, Variables> = {
  document: TypedDocumentNode<unknown, Variables>;
  entries: E[];
  /** The most that one request carries. */
  size: number;
  getVariables: (entries: E[]) => Variables;
  replace: (entries: E[]) => UnknownAction;
  remove: (entries: E[]) => UnknownAction;
};

async function handOver<E extends Entry, Variables extends OperationVariables>(
  client: ApolloClient,
  store: PendingActivitiesStore,
  { document, entries, size, getVariables, replace, remove }: HandOver<E, Variables>,
) {
  const uid = identity.currentUser?.uid;
  if (!uid || entries.length === 0) return;
  // While one waits for its answer, new entries add up in the queue. One over which the server fails holds up no others.
  const text = print(document);
  const isOneOut = (await getStoredRequests()).some(
    request => request.uid === uid && request.document === text && !request.failedDays,
  );
  const requests = makeRequests(entries, size).filter(({ wasMadeBefore }) => wasMadeBefore || !isOneOut);
  if (requests.length === 0) return;

  // Whenever the app is killed, the same entries go under the same key.
  store.dispatch(replace(requests.flatMap(request => request.entries)));
  await storeSlicesNow(store);
  for (const request of requests) {
    await sendUntilAnswered(client, document, getVariables(request.entries), { key: request.id, uid, isBatch: true });
    store.dispatch(remove(request.entries));
  }
  await storeSlicesNow(store);
}

/** The newest first, if there are many. */
async function saveSeenVideos(client: ApolloClient, store: PendingActivitiesStore) {
  const videos = getOwn(pendingViewedVideosSelector(store.getState()), store);
  if (videos.length > MOST_SEEN_VIDEOS) reportManyVideos(videos);
  await handOver<PendingViewedVideo, { seenVideoActivities: { videoId: string; date: string }[] }>(client, store, {
    document: LOG_MULTIPLE_SEEN_VIDEO_ACTIVITIES,
    entries: [
      ...videos.filter(({ requestId }) => requestId),
      ...videos.filter(({ requestId }) => !requestId).slice(-MOST_SEEN_VIDEOS),
    ],
    size: MOST_SEEN_VIDEOS,
    getVariables: entries => ({ seenVideoActivities: entries.map(({ videoId, date }) => ({ videoId, date })) }),
    replace: viewedVideos => replacePendingActivities({ viewedVideos }),
    remove: entries => removeViewedVideosFromQueue(entries.map(({ pendingEventId }) => pendingEventId)),
  });
}

function reportManyVideos(videos: { date: string }[]) {
  const context = 'useSavePendingActivity';
  const [first, last] = [videos[0], videos[videos.length - 1]];
  errorReporting.recordLog(`${videos.length} pending videos in queue (first: ${first.date} ; last: ${last.date})`, {
    context,
  });
  errorReporting.recordError(new Error('Lot of pending videos in queue'), { context });
}

type KeyedActiveTime = Entry &
  Pick<PendingActiveTime, 'activityKind' | 'activeTime'> & {
    key: string;
    date: string;
    timezone: string;
  };

/** With all that the server asks for, which must be the same when it is sent again. */
const complete = ([key, { calendarDate, ...entry }]: [string, PendingActiveTime]): KeyedActiveTime => ({
  ...entry,
  key,
  date: entry.date ?? dateService.setNowTime(calendarDate ?? new Date()).toISOString(),
  timezone: entry.timezone ?? getDeviceTimeZone(),
});

const saveActiveTimes = (client: ApolloClient, store: PendingActivitiesStore) =>
  handOver(client, store, {
    document: BATCH_ACTIVE_TIME,
    entries: getOwn(Object.entries(pendingActiveTimesByKeySelector(store.getState())).map(complete), store),
    size: MOST_ACTIVE_TIMES,
    getVariables: entries => ({
      input: {
        activeTimes: entries.map(({ activeTime, timezone, date, activityKind }) => ({
          seconds: activeTime,
          source: ActivitySource.ViewingTime,
          timezone,
          date,
          kind: activityKind,
        })),
      },
    }),
    replace: entries =>
      replacePendingActivities({ activeTimes: Object.fromEntries(entries.map(({ key, ...entry }) => [key, entry])) }),
    remove: entries => clearActiveTimes(entries.map(({ key }) => key)),
  });
