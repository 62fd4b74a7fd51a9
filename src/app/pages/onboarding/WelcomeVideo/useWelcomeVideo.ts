/*
 * Picks a video by its type and the user's gender, and resets the navigation when the user skips
 * it, when it fails or when there is none. Both ways out check hasLeft before they log and leave,
 * so one visit logs one kind of skip and resets the navigation once.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { getRemoteVideoId } from '~/features/onboarding/getRemoteVideoId';
import { useMyGender } from '~/features/profile/useMyGender';
import type { PlayerHandle } from '~/features/video/Player/PlayerProps';
import { useBaseVideo } from '~/features/video/useBaseVideo';
import type { ScreenProps } from '~/navigation/routes';
import { usePushNotificationsContext } from '~/notifications/PushNotificationsContext';

/** The user's welcome video. Without one, or when it fails, the page leaves by itself. */
export function useWelcomeVideo({ navigation, route }: ScreenProps<'WelcomeVideo'>) {
  const type = route.params?.videoType ?? '';
  const { areNotificationAlertsAllowed } = usePushNotificationsContext();
  const { gender, loading: isGenderLoading } = useMyGender();
  const { video, loading: isVideoLoading } = useBaseVideo(getRemoteVideoId(type, gender), false, {
    context: { silentErrorHandling: true },
  });
  const player = useRef<PlayerHandle>(null);
  const hasLeft = useRef(false);
  useLogVisit({
    logVisit: () => analytics.logWelcomeVideoVisit(type),
    logLeave: ({ timeSpentOnPage }) => analytics.logWelcomeVideoLeave({ type, timeSpentOnPage }),
  });

  // Callers check hasLeft first, since the log entry before this call must not be repeated either.
  function leave() {
    hasLeft.current = true;
    const mayAsk = type === 'postSignUp' && !areNotificationAlertsAllowed;
    // The whole stack is replaced, so nobody can go back to the video. With index 1 the request
    // for notifications lies on top, and closing it uncovers the tabs.
    navigation.reset(
      mayAsk
        ? { index: 1, routes: [{ name: 'BottomTabNavigator' }, { name: 'PushNotifications' }] }
        : { index: 0, routes: [{ name: 'BottomTabNavigator' }] },
    );
  }

  function skip() {
    if (hasLeft.current) return;
    // The progress is read before leaving, while the player is still mounted and its ref is set.
    void analytics.logWelcomeVideoSkip({ type, completionRate: getCompletionRate(player.current) });
    leave();
  }

  const skipAutomatically = useEffectEvent((reason: 'video-error' | 'no-video') => {
    if (hasLeft.current) return;
    void analytics.logWelcomeVideoSkipAutomatically({ type, reason });
    leave();
  });

  const isLoading = isGenderLoading || isVideoLoading;
  const hasNoVideo = !isLoading && !video;
  useEffect(() => {
    if (hasNoVideo) skipAutomatically('no-video');
  }, [hasNoVideo]);

  return { video, isLoading, player, skip, skipFailedVideo: () => skipAutomatically('video-error') };
}

/** From 0 to 1; null before there is a video. */
function getCompletionRate(player: PlayerHandle | null) {
  const duration = player?.getDuration();
  // An unknown or zero duration gives no rate, which also avoids a division by zero.
  if (!player || !duration) return null;
  // A position of 30 in 120 seconds gives 0.25, and 40 in 120 gives 0.33. A position past the end
  // counts as 1.
  return Math.round(Math.min(player.getPosition() / duration, 1) * 100) / 100;
}
