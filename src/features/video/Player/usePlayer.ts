import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { getStringError } from '~/core/errors/errorCatalogue';
import { errorReporting } from '~/core/errors/errorReporting';
import { toast } from '~/core/errors/toast';
import { subscribeToAppState, useAppState } from '~/core/hooks/useAppState';
import { VideoPlayerType } from '~/core/theme/VideoPlayerType';
import { useNullableSyncDateRef } from '~/features/rooms/StreamContext';
import { useSharedSession } from '~/features/rooms/sharedViewing/SharePlayContext';
import { getSharedFileUrl } from '~/features/rooms/sharedViewing/sessionInfo';
import { useKeepAwake } from '~/platform/keepAwake';
import { os } from '~/platform/os';
import { useCastViewingTimeActivity } from '../activity/useCastViewingTimeActivity';
import { useVideoActivity } from '../activity/useVideoActivity';
import { useVideoDownload } from '../downloads/useVideoDownload';
import { useLimitPlayingVideoToOne } from '../useLimitPlayingVideoToOne';
import { useViewCount } from '../useViewCount';
import { VideoState } from '../VideoState';
import type { RoundControls } from './controls/RoundButtonsVideoControls';
import { getLiveInitialPosition, useLiveNotice } from './live';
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

/**
 * Decides when a player plays and what, follows its renderer, and tells the owner. A press on play takes the turn from other
 * players, the turn makes the video wanted, a wanted video gets a file, and the file a renderer. All else follows what the
 * renderer tells.
 */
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
  skipActivityTracking,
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
  const { FEATURE_FLAG_CUSTOM_CONTROLS, remoteConfig } = useEnvironmentContext();
  const isLive = !!video.liveStartDate;
  const roomClock = useNullableSyncDateRef();
  const mode = isLive ? 'qrn' : (requestedControls ?? (FEATURE_FLAG_CUSTOM_CONTROLS ? 'qrn' : 'default'));
  const download = useVideoDownload(video);
  const session = useSharedSession(video.id);
  const isShared = !!session;
  const type = getVideoPlayerType({ video, controls: mode, isDownloaded: !!download.fileName, isShared });
  /** On iOS a web page can't read the app's files. */
  const canReadFiles = os === 'android' || type === VideoPlayerType.RN_VIDEO;
  const downloadedFile = canReadFiles && !isShared ? download.fileName : undefined;
  /** The video site's player brings a poster of its own. */
  const startsWithVideo = disablePlaceholder || (aloneOnThisScreen && type === VideoPlayerType.YOUTUBE);

  const turn = useLimitPlayingVideoToOne({ video, autoplayWhenRefocused });
  const { userWantsToPlayVideo } = turn;
  useKeepAwake(turn.isFocused);
  const [hasFailed, setHasFailed] = useState(false);
  const isWanted = userWantsToPlayVideo && !hasFailed && !isPlaceholder && !download.isDownloading;
  useEffect(() => {
    if (!userWantsToPlayVideo) setHasFailed(false);
  }, [userWantsToPlayVideo]);
  const endTurn = useEffectEvent(turn.stopVideo);
  // biome-ignore lint/correctness/useExhaustiveDependencies: from then on it comes from elsewhere, and begins anew
  useEffect(() => () => endTurn(), [download.isDownloading, download.fileName]);

  const start = useStartVideo({
    video,
    contentId,
    aloneOnThisScreen,
    muted,
    muteWhenMusicIsPlaying,
    turn,
    startsByItself: (autoplay || startsWithVideo) && !isPlaceholder,
    isShownOnly: startsWithVideo && !autoplay,
  });
  /** After a press it plays also where it would otherwise only be shown. */
  const [pressedId, setPressedId] = useState<string>();
  function playVideo() {
    setHasFailed(false);
    setPressedId(video.id);
    void start.playVideo();
  }

  const { order, takeReason, follow, reset, getPlayback, getPosition, getState, controls } = useCustomVideoControls({
    hasCustomControls: mode === 'qrn',
  });
  const { videoState, isFullscreen } = controls;

  const quality = useVideoQualitySwitch(video, {
    skip: disableQualitySwitch || !!download.fileName || type !== VideoPlayerType.WEBVIEW,
  });
  const isOnVideoSite = type === VideoPlayerType.YOUTUBE;
  const { file, isRenewing, renew, refuse } = useVideoFile(video, {
    isWanted: isWanted && !isOnVideoSite,
    downloadedFile,
    getFileUrl: session ? ({ fileUrl }) => fileUrl && getSharedFileUrl(fileUrl, session) : quality.getFileUrl,
    choice: session?.videoQueryParams ?? (quality.isLoading ? undefined : quality.currentQuality),
    onError: fail,
  });

  const isPlaying = videoState === VideoState.PLAYING;
  const isInForeground = useAppState() === 'active';
  const roundControls = isLive ? (isPlaying ? runningLiveControls : liveControls) : requestedRoundControls;
  const hasFullscreenView = roundControls ? roundControls.controls.includes('fullscreen') : mode === 'qrn';
  /** Other buttons than those that move the video stay away from a running picture. */
  const isStreamed = !download.isDownloading && !download.fileName && !isShared;
  const hasActions = isStreamed && !isPlaceholder && mode !== 'none' && !(isWanted && isPlaying);
  const isPosterShown = useIsPosterShown({ isWanted, isPlaying });
  useLogState(video, { videoState, skip: skipActivityTracking });
  const activity = { skip: skipActivityTracking || isPlaceholder, onVideoSeen };
  useVideoActivity(video, { isPlaying: isPlaying && controls.isMoving, ...activity });
  const { videoCastState, onChangeVideoCastState } = useCastViewingTimeActivity(video, activity);
  useViewCount(video, { isPlaying: isPlaying || videoCastState === VideoState.PLAYING });
  const { followPosition } = useMainSegment(video, onVideoMainSegmentFinished);
  const getLivePosition = () => getLiveInitialPosition(video, roomClock?.current.now() ?? Date.now());

  function onMessage(message: VideoPageMessage) {
    const { ready: wasReady, isMoving: wasMoving } = getPlayback();
    follow(message);
    // The places that a film is dragged over haven't been reached, whether it is paused meanwhile or not.
    const isJump = message.type === 'onTimeUpdate' && message.payload.isJump;
    if (getPlayback().isMoving && !isJump) followPosition(getPlayback());

    // The others didn't wait while it loaded.
    if (message.type === 'onLoadedMetadata' && isLive) {
      order.seek({ type: 'position', value: getLivePosition() }, 'internal');
    }
    if (message.type === 'onLoadedMetadata' && !wasReady) onReady?.();
    if (message.type === 'playing' && !wasMoving) onReady?.();
    // Some browsers don't tell of the short wait at a place that is loaded.
    if (message.type === 'seeked' && wasMoving) onReady?.();
    if (message.type === 'play') tellPlay();
    if (message.type === 'pause') tellPause(message.payload.isBreak);
    if (message.type === 'seeked') onVideoSeeked?.(takeReason('seek'));
    if (message.type === 'ended') end();
    if (message.type === 'error') breakOff(message.payload);
  }

  function end() {
    if (loop) order.play('external');
    else if (!autoplay && !disablePlaceholder) turn.stopVideo();
    onVideoEnded?.();
  }

  /** After a break its viewer is behind the others, if there are any: they are asked, not told. */
  const isResuming = useRef(false);
  function tellPlay() {
    const reason = takeReason('play');
    if (isResuming.current) onReady?.();
    onVideoPlay?.(isResuming.current ? 'external' : reason);
    isResuming.current = false;
  }
  /** Unless it goes on by itself, the next start is its viewer's. */
  function tellPause(isBreak = false) {
    isResuming.current = isBreak;
    onVideoPause?.(takeReason('pause'));
  }

  /** In mid-play its address may have expired, or the network have gone: the video goes on as soon as it can. */
  const lastBreak = useRef(0);
  function breakOff({ error: failure, isShown }: Extract<VideoPageMessage, { type: 'error' }>['payload']) {
    const error = new Error(failure ? `Code ${failure.code}: ${failure.message}` : 'Unknown');
    errorReporting.recordError(error, { context: 'Video error' });
    if (isShown) return onVideoError?.(error);
    const isFirst = Date.now() - lastBreak.current > SHORTEST_TIME_BETWEEN_BREAKS_MS;
    lastBreak.current = Date.now();
    if (isFirst && videoState !== VideoState.PENDING && !isOnVideoSite) {
      isResuming.current = videoState === VideoState.PLAYING;
      return renew();
    }
    refuse();
    // Nobody misses a film that began without sound, and some owners have an answer.
    if (!muted && !onVideoError) toast.showError(getStringError('NETWORK'));
    fail(error);
  }

  function fail(error: unknown) {
    setHasFailed(true);
    onVideoError?.(error);
  }

  /** Who has been elsewhere, or whose video has failed, goes on where it was. */
  const [stoppedAt, setStoppedAt] = useState<{ videoId: string; time: number }>();
  const stop = useEffectEvent((videoId: string) => {
    const { videoState: lastState, currentTime } = getPlayback();
    if (lastState === VideoState.PLAYING) tellPause();
    if (lastState !== VideoState.PENDING) {
      setStoppedAt({ videoId, time: lastState === VideoState.ENDED ? 0 : currentTime });
    }
    reset();
    setPressedId(undefined);
    onVideoStop?.();
  });
  const resumptionTime = stoppedAt?.videoId === video.id ? stoppedAt.time : 0;
  useEffect(() => {
    if (isWanted) return () => stop(video.id);
  }, [isWanted, video.id]);

  const followAppState = useEffectEvent(() => {
    if (AppState.currentState !== 'active') order.pause('interaction');
    // The others may have paused meanwhile.
    else if (autoplay && !isShared) order.play('interaction');
  });
  useEffect(() => subscribeToAppState(() => followAppState()), []);

  const tellFullscreen = useEffectEvent((isFull: boolean) => onFullscreenChange?.(isFull));
  useEffect(() => tellFullscreen(isFullscreen), [isFullscreen]);

  useImperativeHandle(ref, () => ({
    play: (reason = 'external') => (isWanted ? order.play(reason) : playVideo()),
    pause(reason = 'external') {
      // Others who watch along stand until they hear of the press.
      const isBeginning = pressedId === video.id && getState() === 'idle';
      if (reason !== 'external' || !isBeginning) order.pause(reason);
    },
    seek: seconds => order.seek({ type: 'position', value: seconds }, 'external'),
    getPosition,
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
    download,
    playVideo,
    file: isOnVideoSite && isWanted ? video.youtubeVideoId : file,
    liveNotice: useLiveNotice(video, { isWanted, videoState }),
    renderer: {
      ref: controls.videoRef,
      startAt: isLive ? getLivePosition() : resumptionTime,
      // Its file may have come after the user had left.
      shouldAutomaticallyPlay: (autoplay || !startsWithVideo || pressedId === video.id) && isInForeground && !isShared,
      muted: start.isMuted,
      controls: mode,
      isLive,
      isShared,
      onMessage,
    },
    controls,
    roundControls,
    quality,
    onChangeVideoCastState,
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
