import { createAction, createSlice } from '@reduxjs/toolkit';
import { startOfDay } from 'date-fns';
import type { ActivityKind } from '~/core/schemaEnums';
import { getUnsafeUniqueId } from '~/core/utils/getUnsafeUniqueId';
import { timeZone } from '~/platform/device/timeZone';

type Pending = {
  /** The identity whose it is: known without a network, too. */
  uid?: string;
  /** Older versions of the app kept the server's id of the user, or nothing. */
  userId?: string;
  /** It has been put into this request, which may have reached the server: only that same request may carry it again. */
  requestId?: string;
};

export type PendingViewedVideo = Pending & { pendingEventId: string; videoId: string; date: string };

export type PendingActiveTime = Pending & {
  activityKind: ActivityKind;
  /** In seconds. */
  activeTime: number;
  /** When the first of it was spent. Older versions of the app kept a day alone, `calendarDate`, or no time zone. */
  date?: string;
  calendarDate?: string;
  timezone?: string;
};

type PendingActivitiesState = {
  /** Oldest first. */
  pendingViewedVideos: PendingViewedVideo[];
  pendingActiveTimesByKey: Record<string, PendingActiveTime>;
};

export const initialState: PendingActivitiesState = { pendingViewedVideos: [], pendingActiveTimesByKey: {} };

export const getDeviceTimeZone = () => timeZone() ?? 'UTC';

export const addViewedVideoToQueue = createAction('QUEUE_VIEWED_VIDEO', (videoId: string, uid: string) => ({
  payload: { videoId, uid, date: new Date().toISOString(), pendingEventId: getUnsafeUniqueId() },
}));

export const removeViewedVideosFromQueue = createAction('REMOVE_VIEWED_VIDEOS', (pendingEventIds: string[]) => ({
  payload: { pendingEventIds },
}));

export const addActiveTime = createAction(
  'ADD_ACTIVE_TIME',
  (activeTime: number, activityKind: ActivityKind, uid: string, date = new Date()) => ({
    payload: { activeTime, activityKind, uid, date: date.toISOString(), timezone: getDeviceTimeZone() },
  }),
);

/** Removes what is kept elsewhere by now. */
export const clearActiveTimes = createAction('CLEAR_ACTIVE_TIMES', (keys: string[]) => ({ payload: { keys } }));

/** Puts entries that are about to be sent in place of what they were. */
export const replacePendingActivities = createAction(
  'REPLACE_PENDING_ACTIVITIES',
  (entries: { viewedVideos?: PendingViewedVideo[]; activeTimes?: Record<string, PendingActiveTime> }) => ({
    payload: entries,
  }),
);

/** One entry holds what one user did of a kind on a day: no statistics are finer. */
const getPendingActiveTimeKey = (activityKind: ActivityKind, date: string, timezone: string, uid: string) =>
  [activityKind, startOfDay(date).toISOString(), timezone, uid].join('_');

/**
 * What was watched, until it is on its way to the server. It outlives restarts and logouts: each entry waits for its
 * user.
 */
const pendingActivitiesSlice = createSlice({
  name: 'pendingActivities',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(addViewedVideoToQueue, (state, { payload }) => {
        state.pendingViewedVideos.push(payload);
      })
      .addCase(removeViewedVideosFromQueue, (state, { payload: { pendingEventIds } }) => {
        state.pendingViewedVideos = state.pendingViewedVideos.filter(
          ({ pendingEventId }) => !pendingEventIds.includes(pendingEventId),
        );
      })
      .addCase(addActiveTime, ({ pendingActiveTimesByKey: entries }, { payload }) => {
        const { activeTime, activityKind, date, timezone, uid } = payload;
        let key = getPendingActiveTimeKey(activityKind, date, timezone, uid);
        // A request can't change any more: what comes now waits beside it.
        while (entries[key]?.requestId) key += '_next';
        const { activeTime: earlierTime = 0, date: firstDate = date } = entries[key] ?? {};
        entries[key] = { timezone, date: firstDate, activeTime: earlierTime + activeTime, activityKind, uid };
      })
      .addCase(clearActiveTimes, (state, { payload: { keys } }) => {
        for (const key of keys) delete state.pendingActiveTimesByKey[key];
      })
      .addCase(replacePendingActivities, (state, { payload: { viewedVideos = [], activeTimes = {} } }) => {
        const videos = new Map(viewedVideos.map(video => [video.pendingEventId, video]));
        state.pendingViewedVideos = state.pendingViewedVideos.map(video => videos.get(video.pendingEventId) ?? video);
        Object.assign(state.pendingActiveTimesByKey, activeTimes);
      }),
  selectors: {
    pendingViewedVideosSelector: ({ pendingViewedVideos }) => pendingViewedVideos,
    pendingActiveTimesByKeySelector: ({ pendingActiveTimesByKey }) => pendingActiveTimesByKey,
  },
});

export const { pendingViewedVideosSelector, pendingActiveTimesByKeySelector } = pendingActivitiesSlice.selectors;
export const pendingActivitiesReducer = pendingActivitiesSlice.reducer;
