/*
 * Keeps the device's choices in one Redux slice, together with the steps that bring an older
 * stored state up to date. Dispatched actions change the state, the selectors read it, and
 * `resetUser` puts the defaults back. The persistence layer runs the migrations on the stored
 * state first and then lays the result over the current one.
 */
import { createAction, createSlice } from '@reduxjs/toolkit';
import type { Migrations } from '~/core/persistence/persistSlices';
import { ThemeVariant } from '~/core/theme/ThemeVariant';
import { resetUser } from '~/core/userActions';
import { os } from '~/platform/os';

type LocalSettings = {
  themeVariant: ThemeVariant;
  /** Android: the web-view player brings its own streaming script. */
  useCustomHLS: boolean;
  /** The web-view player fits the video inside its frame instead of covering it. */
  useVideoContain: boolean;
  /** Casting sends a plain MP4 address instead of the stream. */
  forceChromecastMP4?: boolean;
};

/**
 * A field missing from a stored state keeps its value from here, since the stored fields are
 * spread over the current ones.
 */
export const initialState: LocalSettings = {
  themeVariant: ThemeVariant.AUTOMATIC,
  useCustomHLS: false,
  useVideoContain: false,
};

export const setThemeVariant = createAction('SET_THEME_VARIANT', (themeVariant: ThemeVariant) => ({
  payload: { themeVariant },
}));
export const toggleUseCustomHLS = createAction('TOGGLE_USE_CUSTOM_HLS');
export const toggleUseVideoContain = createAction('TOGGLE_USE_VIDEO_CONTAIN');
export const toggleUseForceChromecastMP4 = createAction('TOGGLE_USE_FORCE_CHROMECAST_MP4');

/** Choices that belong to this device and never reach the server. */
export const localSettingsSlice = createSlice({
  name: 'localSettings',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(setThemeVariant, (state, { payload }) => {
        state.themeVariant = payload.themeVariant;
      })
      .addCase(toggleUseCustomHLS, state => {
        state.useCustomHLS = !state.useCustomHLS;
      })
      .addCase(toggleUseVideoContain, state => {
        state.useVideoContain = !state.useVideoContain;
      })
      .addCase(toggleUseForceChromecastMP4, state => {
        // Starts out undefined, so the first toggle gives true and the second false.
        state.forceChromecastMP4 = !state.forceChromecastMP4;
      })
      .addCase(resetUser, () => initialState),
  selectors: {
    themeVariantSelector: state => state.themeVariant,
    useCustomHLSSelector: state => Boolean(state.useCustomHLS),
    useVideoContainSelector: state => Boolean(state.useVideoContain),
    // An unset value reads as false.
    useForceChromecastMP4Selector: state => Boolean(state.forceChromecastMP4),
  },
});

export const { themeVariantSelector, useCustomHLSSelector, useVideoContainSelector, useForceChromecastMP4Selector } =
  localSettingsSlice.selectors;

export const localSettingsReducer = localSettingsSlice.reducer;

/**
 * Each key is the version its step leads to. A state stored at 0 runs only step 1; one without a
 * version counts as -1 and runs 0, then 1.
 */
export const migrations: Migrations = {
  0: state => state,
  // Replaces whatever was stored: true on Android, false elsewhere.
  1: state => ({ ...state, useCustomHLS: os === 'android' }),
};
