import { createAction, createSlice } from '@reduxjs/toolkit';
import { resetUser } from '~/core/userActions';

/** The one player that may play. A video can be in several players, so each has an id of its own. */
type VideoPlayerState = { currentlyPlaying: { videoId: string; locationId: number } | null };

/** What its readers ask of the store. */
export type VideoPlayerRoot = { videoPlayer: VideoPlayerState };

const initialState: VideoPlayerState = { currentlyPlaying: null };

/** Stops every other player. Without a video it stops them all. */
export const setCurrentPlayingVideo = createAction(
  'SET_CURRENT_PLAYING_VIDEO',
  (videoId: string | null, locationId?: number) => ({ payload: { videoId, locationId } }),
);

const videoPlayerSlice = createSlice({
  name: 'videoPlayer',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(setCurrentPlayingVideo, (state, { payload: { videoId, locationId } }) => {
        state.currentlyPlaying = videoId && locationId !== undefined ? { videoId, locationId } : null;
      })
      .addCase(resetUser, () => initialState),
  selectors: {
    currentPlayingVideoIdSelector: ({ currentlyPlaying }) => currentlyPlaying?.videoId,
    currentPlayingVideoLocationIdSelector: ({ currentlyPlaying }) => currentlyPlaying?.locationId,
  },
});

export const { currentPlayingVideoIdSelector, currentPlayingVideoLocationIdSelector } = videoPlayerSlice.selectors;
export const videoPlayerReducer = videoPlayerSlice.reducer;
