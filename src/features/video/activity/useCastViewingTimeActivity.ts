/*
 * Holds the state of a video's cast and feeds it to the same counting that the phone's player
 * uses. The caller reports each change through `onChangeVideoCastState`; only PLAYING keeps a
 * stretch of viewing open.
 */
import { useEffect, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import type { BaseVideo } from '../documents';
import { VideoState } from '../VideoState';
import { useVideoActivity } from './useVideoActivity';

type Options = { skip: boolean; onVideoSeen?: () => void };

/** Watching on a television counts too, apart from what is watched on the phone. */
export function useCastViewingTimeActivity(video: BaseVideo, { skip, onVideoSeen }: Options) {
  const [videoCastState, onChangeVideoCastState] = useState<VideoState>(VideoState.PENDING);
  const isPlaying = videoCastState === VideoState.PLAYING;
  // `playsInBackground` keeps the stretch open when the user leaves the app, and has it measured
  // with `Date.now`.
  useVideoActivity(video, { isPlaying, skip, playsInBackground: true, onVideoSeen });

  useEffect(() => {
    if (skip) return;
    errorReporting.recordLog(`Video state went to ${videoCastState} for cast of videoId=${video.id}`, {
      context: 'useCastViewingTimeActivity',
    });
  }, [videoCastState, video.id, skip]);

  return { videoCastState, onChangeVideoCastState };
}
