/*
 * Holds the reminder settings of the planner, the flag of its hint, and the id of the user to whom
 * both belong. Two actions write the settings and the flag, while setUser compares the incoming id
 * with the stored one and either keeps the state or starts again from the defaults. The selectors
 * expect the reducer to be mounted in the store under the slice's name.
 */
import { createAction, createSlice } from '@reduxjs/toolkit';
import { setUser } from '~/core/userActions';

export const INITIAL_TIME = '18:00';

type Reminder = {
  /** "HH:mm" */
  time: string;
  enabled: boolean;
};

/** When to remind of planned contents, from Monday to Friday and at the weekend. */
export type NotifSetting = { week: Reminder; weekend: Reminder };

type PlannerEventsState = {
  notifSetting: NotifSetting;
  /** To whom the state belongs. */
  userIdWhoPlanned?: string;
  /** The planner no longer points to the reminders. */
  hasShownNotificationHint?: boolean;
};

const initialState: PlannerEventsState = {
  notifSetting: {
    week: { time: INITIAL_TIME, enabled: false },
    weekend: { time: INITIAL_TIME, enabled: false },
  },
};

export const setNotifSetting = createAction('SET_NOTIF_SETTING', (notifSetting: NotifSetting) => ({
  payload: { notifSetting },
}));

export const hideNotificationHintModal = createAction('HIDE_NOTIFICATION_HINT_MODAL');

/** Outlives a logout, and begins anew for another user. */
const plannerEventsSlice = createSlice({
  name: 'plannerEvents',
  initialState,
  reducers: {},
  // No case answers resetUser, which is how the settings survive a logout.
  extraReducers: builder =>
    builder
      .addCase(setNotifSetting, (state, { payload }) => {
        state.notifSetting = payload.notifSetting;
      })
      .addCase(hideNotificationHintModal, state => {
        state.hasShownNotificationHint = true;
      })
      .addCase(setUser, (state, { payload }) => {
        const { id } = payload.user;
        // With 'ada' stored, 'ada' keeps everything, while 'bob' gets the defaults. The returned
        // object replaces the whole state, so no field of the former owner is left. A state
        // without an owner is adopted as it is.
        if (state.userIdWhoPlanned && state.userIdWhoPlanned !== id) return { ...initialState, userIdWhoPlanned: id };
        state.userIdWhoPlanned = id;
      }),
  selectors: {
    notifSettingSelector: ({ notifSetting }) => notifSetting,
    plannerOwnerSelector: ({ userIdWhoPlanned }) => userIdWhoPlanned,
    // The flag is absent until the hint is hidden, so undefined has to count as false.
    hasShownNotificationHintSelector: ({ hasShownNotificationHint }) => hasShownNotificationHint === true,
  },
});

export const { notifSettingSelector, plannerOwnerSelector, hasShownNotificationHintSelector } =
  plannerEventsSlice.selectors;
export const plannerEventsReducer = plannerEventsSlice.reducer;
