/*
 * Connects one player's button with the television. A press makes the video the current one in the
 * shared context and then opens the dialog, opens the controls or asks for loading. An effect
 * loads the video whenever it is current, the television is connected and the app is active.
 * Status events from the television come back as video states for the player, and an idle or ended
 * video gives up its place in the context. Each button runs its own copy, so all of them compare
 * ids before they act.
 */
import { useLingui } from '@lingui/react';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { useAppState } from '~/core/hooks/useAppState';
import { useAskBeforeLeaving } from '~/core/hooks/useAskBeforeLeaving';
import { useForceChromecastMP4Selector } from '~/core/localSettings/localSettingsSlice';
import { cast } from '~/platform/cast';
import type { CastMediaStatus } from '~/platform/cast/types';
import { os } from '~/platform/os';
import type { BaseVideo } from '../documents';
import { VideoState } from '../VideoState';
import { getCurrentlyCastedVideoId, getLatestCastSession, waitForMediaInfoInCastSession } from './castSession';
import { useGoogleCastContext } from './GoogleCastProvider';
import { useFindCastAddress } from './useFindCastAddress';
import { useIsCastConnected } from './useIsCastConnected';

/** iOS isn't told of the end for certain. So close to it, in seconds, a video counts as over. */
const IOS_CLOSING = 20;

const context = 'Casting video';

type Options = {
  video: BaseVideo;
  title?: string;
  /** How the video stands on the television. */
  onChangeVideoState: (state: VideoState) => void;
};

/** Puts one player's video on a television, and follows it there. */
export function useGoogleCast({ video, title, onChangeVideoState }: Options) {
  const { i18n } = useLingui();
  const { currentVideoId, setCurrentVideoId } = useGoogleCastContext();
  const forcesMp4 = useSelector(useForceChromecastMP4Selector);
  const findAddress = useFindCastAddress();
  const isConnected = useIsCastConnected();
  const isActive = useAppState() === 'active';
  const isCasting = isConnected && currentVideoId === video.id;
  // Its value means nothing. A change makes the loading effect run again when nothing else has
  // changed.
  const [presses, setPresses] = useState(0);
  const [receiver, setReceiver] = useState<{ playerState?: CastMediaStatus['playerState']; hasEnded: boolean }>();

  // An effect event calls the latest callback, so a new function from the parent doesn't run the
  // effects again.
  const tellState = useEffectEvent(onChangeVideoState);
  useEffect(() => {
    if (!isCasting) tellState(VideoState.PAUSED);
  }, [isCasting]);
  // Without its button the player no longer follows the television.
  useEffect(() => () => tellState(VideoState.PAUSED), []);

  // Failures in a row. A ref keeps the count over the reconnection that a retry needs, and
  // changing it causes no render.
  const failureCount = useRef(0);
  const load = useEffectEvent(async (isOutdated: () => boolean) => {
    // Without the wait, a television that already plays this video might not tell so yet, and the
    // video would start over.
    await waitForMediaInfoInCastSession();
    if (isOutdated()) return;
    const session = await getLatestCastSession();
    const status = await session?.getMediaStatus();
    // After a reconnection or a return to the foreground the video may still be there. It is left
    // alone, and only a playing state is passed on.
    if (status?.contentId === video.id) {
      if (status.playerState === 'playing') onChangeVideoState(VideoState.PLAYING);
      return;
    }
    const contentUrl = session && (await findAddress(video));
    // findAddress has told the user when there is no address. It may also have taken a while, so
    // the check for a newer run is repeated.
    if (!contentUrl || isOutdated()) return;
    void analytics.logGoogleCasting({ videoTitle: video.title });
    await session.loadMedia({
      contentId: video.id,
      contentUrl,
      streamDuration: video.durationInSeconds ?? undefined,
      title: title || undefined,
      imageUrl: video.thumbnailImage?.url || undefined,
    });
    await cast.showExpandedControls();
    // Reached only after a successful load, so that a later failure gets its own retry.
    failureCount.current = 0;
  });

  /** Once, a new connection may help. */
  async function retryOrTell(error: unknown) {
    failureCount.current += 1;
    if (failureCount.current > 1) {
      return handleError({ errorMessageKey: 'CANNOT_CAST_VIDEO', record: { error, context } });
    }
    errorReporting.recordLog('Retry cast session after error loading media', { context });
    // Nothing is loaded here. The video stays the current one, so the effect loads it when the
    // user has connected again.
    await cast.stopCasting();
    await cast.showCastDialog();
  }
  const startLoading = useEffectEvent((isOutdated: () => boolean) => {
    // The first catch handles a failed load, the second a failure of the retry itself, such as a
    // dialog that doesn't open.
    load(isOutdated).catch(retryOrTell).catch(recordSilently(context));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each of them there may be something to load
  useEffect(() => {
    if (!isCasting || !isActive) return;
    let isOutdated = false;
    startLoading(() => isOutdated);
    return () => {
      // Lets a run that is still waiting stop before it loads, for example when the app goes to
      // the background or another video is chosen.
      isOutdated = true;
    };
  }, [isCasting, isActive, video.id, title, forcesMp4, presses]);

  const follow = useEffectEvent((status: CastMediaStatus | null) => {
    if (status?.contentId !== video.id) return;
    const { playerState, streamDuration, streamPosition } = status;
    // With a duration of 100, position 80 still counts as playing and 81 as over. An unknown or
    // zero duration never does.
    const isClosing = os === 'ios' && !!streamDuration && streamPosition > streamDuration - IOS_CLOSING;
    const hasEnded = playerState === 'playing' && isClosing;
    // Only playing decides anew whether the video is over, so seeking back lifts the mark. A pause
    // or a wait for data keeps it.
    setReceiver(known => ({ playerState, hasEnded: playerState === 'playing' ? hasEnded : !!known?.hasEnded }));
    if (playerState === 'playing') onChangeVideoState(hasEnded ? VideoState.ENDED : VideoState.PLAYING);
    // Also while it waits for data: only what moves counts as training.
    else if (playerState) onChangeVideoState(VideoState.PAUSED);
    // This ends isCasting, so the player hears PAUSED a second time.
    if (playerState === 'idle') setCurrentVideoId(null);
  });
  const end = useEffectEvent((status: CastMediaStatus | null) => {
    if (status?.contentId !== video.id) return;
    setReceiver(known => ({ ...known, hasEnded: true }));
    onChangeVideoState(VideoState.ENDED);
    setCurrentVideoId(null);
  });
  useEffect(() => {
    if (!isConnected) return;
    // Both listeners go through effect events, so one subscription lasts for the whole connection
    // and still sees the latest video and callback.
    const subscriptions = [
      cast.onMediaStatusUpdated(status => follow(status)),
      cast.onMediaPlaybackEnded(status => end(status)),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [isConnected]);

  // Loading and buffering count as running too. Before the first status for this video nothing is
  // known, so leaving asks nothing.
  const isRunning = !!receiver?.playerState && !/idle|paused/.test(receiver.playerState) && !receiver.hasEnded;
  // The television plays on without the screen, but nobody would count it.
  useAskBeforeLeaving({
    isOn: isCasting && isRunning,
    title: i18n._('Leave the screen?'),
    message: i18n._(
      'You are currently casting a video. Are you sure you want to stop recording your activity time for this video and leave the screen?',
    ),
    stayLabel: i18n._('Cancel'),
    isDestructive: true,
  });

  const hasStartedDiscovery = useRef(false);
  async function startCasting() {
    // Set before the call, so a quick second press doesn't start discovery again. A failure is
    // told to the user, but the press goes on.
    if (!hasStartedDiscovery.current) {
      hasStartedDiscovery.current = true;
      await cast
        .startDiscovery()
        .catch(error => handleError({ record: { error, context: 'Starting Cast device discovery' } }));
    }
    const [state, castedVideoId] = await Promise.all([cast.getState(), getCurrentlyCastedVideoId()]);
    // Comes before the dialog, so that the connection made there finds a video to load. It also
    // ends isCasting for any other button whose video was current.
    setCurrentVideoId(video.id);
    if (state !== 'connected') await cast.showCastDialog();
    else if (castedVideoId === video.id) await cast.showExpandedControls();
    else setPresses(count => count + 1);
  }

  return { onPress: () => void startCasting().catch(error => handleError({ record: { error, context } })) };
}
