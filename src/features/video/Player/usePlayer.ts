import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { errorReporting } from '~/core/errors/errorReporting';
import { subscribeToAppState } from '~/core/hooks/useAppState';
import { VideoPlayerType } from '~/core/theme/VideoPlayerType';
import { useKeepAwake } from '~/platform/keepAwake';
import { useVideoActivity } from '../activity/useVideoActivity';
import { useLimitPlayingVideoToOne } from '../useLimitPlayingVideoToOne';
import { useViewCount } from '../useViewCount';
import { VideoState } from '../VideoState';
import type { RoundControls } from './controls/RoundButtonsVideoControls';
import { getLiveInitialPosition } from './live';
import type { PlaybackProps } from './PlayerProps';
import { useVideoQualitySwitch } from './quality/useVideoQualitySwitch';
import { getVideoPlayerType } from './renderers/chooseRenderer';
import type { VideoPageMessage } from './renderers/VideoRenderer';
import { useCustomVideoControls } from './useCustomVideoControls';
import { useIsPosterShown } from './useIsPosterShown';
import { useMainSegment } from './useMainSegment';
import { useStartVideo } from './useStartVideo';
import { useVideoFile } from './useVideoFile';

/** A video that breaks off again so soon after it was renewed has another fault. */
const SHORTEST_TIME_BETWEEN_BREAKS_MS = 10_000;

const runningLiveControls: RoundControls = { controls: ['sound', 'fullscreen'] };
const liveControls: RoundControls = { controls: ['play-pause', ...runningLiveControls.controls] };

/** Decides when a player plays and what, follows its renderer, and tells the owner. */
export function usePlayer({
  ref,
  video,
  contentId,
  aloneOnThisScreen = false,
  autoplay = false,
  autoplayWhenRefocused,
  disablePlaceholder = false,
  isPlaceholder = false,
  loop = false,
  muted,
  muteWhenMusicIsPlaying,
  controls: requestedControls,
  roundControls: requestedRoundControls,
  disableQualitySwitch = false,
  skipActivityTracking = false,
  onVideoPlay,
  onVideoPause,
  onVideoSeeked,
  onVideoEnded,
  onVideoError,
  onVideoStop,
  onVideoSeen,
  onVideoMainSegmentFinished,
  onReady,
  onFullscreenChange,
}: PlaybackProps) {
  useKeepAwake();
  const { FEATURE_FLAG_CUSTOM_CONTROLS, remoteConfig } = useEnvironmentContext();
  const isLive = !!video.liveStartDate;
  const mode = isLive ? 'qrn' : (requestedControls ?? (FEATURE_FLAG_CUSTOM_CONTROLS ? 'qrn' : 'default'));
  const type = getVideoPlayerType();
  /** The video site's player brings a poster of its own. */
  const startsWithVideo = disablePlaceholder || (aloneOnThisScreen && type === VideoPlayerType.YOUTUBE);

  const turn = useLimitPlayingVideoToOne({ video, autoplayWhenRefocused });
  const { userWantsToPlayVideo } = turn;
  const [hasFailed, setHasFailed] = useState(false);
  const isWanted = userWantsToPlayVideo && !hasFailed && !isPlaceholder;
  useEffect(() => {
    if (!userWantsToPlayVideo) setHasFailed(false);
  }, [userWantsToPlayVideo]);

  const start = useStartVideo({
    video,
    contentId,
    aloneOnThisScreen,
    muted,
    muteWhenMusicIsPlaying,
    turn,
    startsByItself: (autoplay || startsWithVideo) && !isPlaceholder,
  });
  function playVideo() {
    setHasFailed(false);
    void start.playVideo();
  }

  const { order, takeReason, follow, reset, getPlayback, getState, controls } = useCustomVideoControls({
    hasCustomControls: mode === 'qrn',
  });
  const { videoState, isFullscreen } = controls;

  const quality = useVideoQualitySwitch(video, { skip: disableQualitySwitch || type !== VideoPlayerType.WEBVIEW });
  const { file, isRenewing, renew } = useVideoFile(video, {
    isWanted,
    getFileUrl: quality.getFileUrl,
    choice: quality.isLoading ? undefined : quality.currentQuality,
    onError: fail,
  });

  const isPlaying = videoState === VideoState.PLAYING;
  const roundControls = isLive ? (isPlaying ? runningLiveControls : liveControls) : requestedRoundControls;
  const hasFullscreenView = roundControls ? roundControls.controls.includes('fullscreen') : mode === 'qrn';
  /** Other buttons than those that move the video stay away from a running picture. */
  const hasActions = !isPlaceholder && mode !== 'none' && !(isWanted && isPlaying);
  const isPosterShown = useIsPosterShown({ isWanted, isPlaying });
  useLogState(video, { videoState, skip: skipActivityTracking });
  useViewCount(video, { isPlaying });
  useVideoActivity(video, { isPlaying, skip: skipActivityTracking || isPlaceholder, onVideoSeen });
  const { followPosition } = useMainSegment(video, onVideoMainSegmentFinished);

  function onMessage(message: VideoPageMessage) {
    const wasReady = getPlayback().ready;
    follow(message);
    followPosition(getPlayback());

    if (message.type === 'onLoadedMetadata' && !wasReady) onReady?.();
    if (message.type === 'play') onVideoPlay?.(takeReason('play'));
    if (message.type === 'pause') onVideoPause?.(takeReason('pause'));
    if (message.type === 'seeked') onVideoSeeked?.(takeReason('seek'));
    if (message.type === 'ended') end();
    if (message.type === 'error') breakOff(message.payload.error);
  }

  function end() {
    if (loop) order.play('external');
    else if (!autoplay && !disablePlaceholder) turn.stopVideo();
    onVideoEnded?.();
  }

  /** In mid-play its address may have expired, or the network have gone: the video goes on as soon as it can. */
  const lastBreak = useRef(0);
  function breakOff(failure?: { code: number; message: string }) {
    const error = new Error(failure ? `Code ${failure.code}: ${failure.message}` : 'Unknown');
    errorReporting.recordError(error, { context: 'Video error' });
    const isFirst = Date.now() - lastBreak.current > SHORTEST_TIME_BETWEEN_BREAKS_MS;
    lastBreak.current = Date.now();
    if (isFirst && videoState !== VideoState.PENDING) renew();
    else fail(error);
  }

  function fail(error: unknown) {
    setHasFailed(true);
    onVideoError?.(error);
  }

  const stop = useEffectEvent(() => {
    if (getPlayback().videoState === VideoState.PLAYING) onVideoPause?.(takeReason('pause'));
    reset();
    onVideoStop?.();
  });
  useEffect(() => {
    if (isWanted) return () => stop();
  }, [isWanted]);

  const followAppState = useEffectEvent(() => {
    if (AppState.currentState !== 'active') order.pause('interaction');
    else if (autoplay) order.play('interaction');
  });
  useEffect(() => subscribeToAppState(() => followAppState()), []);

  const tellFullscreen = useEffectEvent((isFull: boolean) => onFullscreenChange?.(isFull));
  useEffect(() => tellFullscreen(isFullscreen), [isFullscreen]);

  useImperativeHandle(ref, () => ({
    play: (reason = 'external') => (isWanted ? order.play(reason) : playVideo()),
    pause: (reason = 'external') => order.pause(reason),
    seek: seconds => order.seek({ type: 'position', value: seconds }, 'external'),
    getPosition: () => getPlayback().currentTime,
    getDuration: () => getPlayback().duration,
    getState,
  }));

  return {
    type,
    isFullscreen: isFullscreen && isWanted,
    /** None where there is no way to full screen but the renderer's own. */
    fullscreenDestination: hasFullscreenView ? `FullscreenVideoModal-${turn.videoLocationId}` : undefined,
    isPosterShown,
    mode,
    isWanted,
    /** The viewer waits for a picture. What starts by itself nobody waits for. */
    isWaiting: isWanted && (isRenewing || (!controls.ready && !autoplay)),
    /** It is about to start without a press. */
    isDue: start.isDue,
    isPlaceholder,
    playVideo,
    file,
    renderer: {
      ref: controls.videoRef,
      startAt: getLiveInitialPosition(video, Date.now()),
      shouldAutomaticallyPlay: autoplay || !startsWithVideo,
      muted: start.isMuted,
      controls: mode,
      isLive,
      onMessage,
    },
    controls,
    roundControls,
    quality,
    showVideoQualitySwitch: hasActions && quality.enabled,
    showGoogleCast:
      hasActions && mode !== 'qrn' && !(video.youtubeVideoId && remoteConfig.DISABLE_JWP_CAST_ON_YOUTUBE_VIDEO),
  };
}

function useLogState({ id }: { id: string }, { videoState, skip }: { videoState: VideoState; skip: boolean }) {
  useEffect(() => {
    if (skip) return;
    errorReporting.recordLog(`Video state went to ${videoState} for player of videoId=${id}`, { context: 'useVideo' });
  }, [videoState, id, skip]);
}
