import { createAction, createSelector, createSlice } from '@reduxjs/toolkit';
import { differenceInDays } from 'date-fns';
import type { Migrations } from '~/core/persistence/persistSlices';
import { resetUser, setUser } from '~/core/userActions';
import { env } from '~/platform/env';
import type { DetailedVideo } from '../details/documents';
import type { BaseVideo } from '../documents';

const MAX_VIDEO_DOWNLOADS = 5;

/** A video's record as its page knows it. Without a network the app shows and plays the video from it. */
export type DownloadableVideo = BaseVideo & Partial<Omit<DetailedVideo, keyof BaseVideo>>;

export type VideoName = { localized: string };

export type VideoDownloadInfo = {
  /** In milliseconds. */
  createdAt: number;
  video: DownloadableVideo;
  /** Where the file was written. It may lie elsewhere by now: read it by its name. */
  filePath: string;
  /** Of the content that holds the video. */
  title?: VideoName;
  /** 100 once the file is complete and there. */
  progressPercentage: number;
  /** While the download runs. */
  jobId?: number;
};

type VideoDownloadState = {
  hasSeenTutorial: boolean;
  /** Whose downloads they are. */
  userId?: string;
  downloadInfoByVideoId: Record<string, VideoDownloadInfo>;
};

/** What its readers ask of the store. */
export type VideoDownloadRoot = { videoDownload: VideoDownloadState };

const initialState: VideoDownloadState = { hasSeenTutorial: false, downloadInfoByVideoId: {} };

export const addVideoDownload = createAction(
  'ADD_VIDEO_DOWNLOAD',
  (video: DownloadableVideo, title: VideoName | undefined, filePath: string) => ({
    payload: { video, title, filePath, createdAt: Date.now() },
  }),
);
export const updateVideoDownloadProgress = createAction(
  'UPDATE_VIDEO_DOWNLOAD_PROGRESS',
  (videoId: string, progressPercentage: number) => ({ payload: { videoId, progressPercentage } }),
);
export const setVideoDownloadJobId = createAction('SET_VIDEO_DOWNLOAD_JOB_ID', (videoId: string, jobId: number) => ({
  payload: { videoId, jobId },
}));
export const removeVideoDownload = createAction('REMOVE_VIDEO_DOWNLOAD', (videoId: string) => ({
  payload: { videoId },
}));
export const markVideoDownloadTutorialAsSeen = createAction('MARK_VIDEO_DOWNLOAD_TUTORIAL_AS_SEEN');

/**
 * The videos that the user has taken along, or is taking. A file and its entry come and go together, so that only the
 * functions beside this slice remove one.
 */
const videoDownloadSlice = createSlice({
  name: 'videoDownload',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(addVideoDownload, ({ downloadInfoByVideoId }, { payload }) => {
        downloadInfoByVideoId[payload.video.id] = { ...payload, progressPercentage: 0 };
      })
      .addCase(updateVideoDownloadProgress, ({ downloadInfoByVideoId }, { payload }) => {
        const info = downloadInfoByVideoId[payload.videoId];
        if (!info) return;
        info.progressPercentage = payload.progressPercentage;
        if (payload.progressPercentage === 100) delete info.jobId;
      })
      .addCase(setVideoDownloadJobId, ({ downloadInfoByVideoId }, { payload }) => {
        const info = downloadInfoByVideoId[payload.videoId];
        if (info) info.jobId = payload.jobId;
      })
      .addCase(removeVideoDownload, ({ downloadInfoByVideoId }, { payload }) => {
        delete downloadInfoByVideoId[payload.videoId];
      })
      .addCase(markVideoDownloadTutorialAsSeen, state => {
        state.hasSeenTutorial = true;
      })
      // After a start without a network somebody else may sign in, and nobody has logged out.
      .addCase(setUser, (state, { payload }) => {
        const userId = payload.user.id;
        if (state.userId && state.userId !== userId) return { ...initialState, userId };
        state.userId = userId;
      })
      .addCase(resetUser, () => initialState),
});

export const videoDownloadReducer = videoDownloadSlice.reducer;

const isFinished = ({ progressPercentage }: VideoDownloadInfo) => progressPercentage === 100;

export const isExpired = ({ createdAt }: VideoDownloadInfo) =>
  differenceInDays(Date.now(), createdAt) > env.VIDEO_DOWNLOAD_EXPIRATION_AFTER_X_DAYS;

export const videoDownloadInfoSelector = createSelector(
  ({ videoDownload }: VideoDownloadRoot) => videoDownload.downloadInfoByVideoId,
  infos => Object.values(infos),
);
export const hasDownloadedVideosSelector = (state: VideoDownloadRoot) =>
  videoDownloadInfoSelector(state).some(isFinished);
export const hasReachedMaxVideoDownloadsSelector = (state: VideoDownloadRoot) =>
  videoDownloadInfoSelector(state).length >= MAX_VIDEO_DOWNLOADS;
export const downloadsOwnerSelector = ({ videoDownload }: VideoDownloadRoot) => videoDownload.userId;
export const hasSeenDownloadVideoTutorialSelector = ({ videoDownload }: VideoDownloadRoot) =>
  videoDownload.hasSeenTutorial;

export const createVideoDownloadInfoSelector =
  (videoId: string) =>
  ({ videoDownload }: VideoDownloadRoot): VideoDownloadInfo | undefined =>
    videoDownload.downloadInfoByVideoId[videoId];

type OldName = { localized?: string; fr?: string };
type OldInfo = Partial<Omit<VideoDownloadInfo, 'title' | 'video'>> & {
  title?: OldName;
  video?: { exerciseTags?: { displayName: OldName }[]; mostPopularPrograms?: { title: OldName }[] };
};
type OldState = { downloadInfoByVideoId: Record<string, OldInfo | null> };

function changeInfos({ downloadInfoByVideoId, ...state }: OldState, change: (info: OldInfo) => OldInfo) {
  // An entry without a video is nothing that could be shown or played.
  const infos = Object.entries(downloadInfoByVideoId).flatMap(([id, info]) =>
    info?.video ? [[id, change(info)]] : [],
  );
  return { ...state, downloadInfoByVideoId: Object.fromEntries(infos) };
}

const renameText = ({ fr, ...name }: OldName): OldName => (fr === undefined ? name : { ...name, localized: fr });

export const migrations: Migrations = {
  0: (state: OldState) => changeInfos(state, info => ({ ...info, createdAt: info.createdAt ?? Date.now() })),
  1: (state: OldState) =>
    changeInfos(state, ({ title, video, ...info }) => ({
      ...info,
      title: title && renameText(title),
      video: video && {
        ...video,
        exerciseTags: video.exerciseTags?.map(tag => ({ ...tag, displayName: renameText(tag.displayName) })),
        mostPopularPrograms: video.mostPopularPrograms?.map(program => ({
          ...program,
          title: renameText(program.title),
        })),
      },
    })),
};
