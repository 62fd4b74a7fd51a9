/*
 * A press starts shared viewing of one video, or offers to quit if the phone is already in a
 * session. Starting fetches the video afresh, because the query of its file address signs both the
 * session info and the web fallback link, and then hands both to the platform. The button sets no
 * session state itself: isInSession comes from the provider, which follows the platform's events.
 */
import { useLingui } from '@lingui/react';
import { useNavigation } from '@react-navigation/native';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { SharePlayIcon } from '~/app/atoms/icons/callIcons';
import { useNullablePageContext } from '~/app/atoms/PageWithHeader/PageContextProvider';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { useFetchFreshVideoCallback } from '~/features/video/useFetchFreshVideoCallback';
import { removePage } from '~/navigation/callingPage';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { getWebAppUrl } from '~/navigation/openWebAppUrl';
import { showAlert } from '~/platform/alert';
import { sharePlay } from '~/platform/sharePlay';
import { useSharePlay } from './SharePlayContext';
import { readSignature, writeSessionInfo } from './sessionInfo';

const CONTEXT = 'Creating shareplay session';

type SharePlayButtonProps = { contentId: string; videoId: string; videoTitle?: string | null };

/** Watches the video together with the people of the phone's running call. */
export function SharePlayButton({ contentId, videoId, videoTitle }: SharePlayButtonProps) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { isInSession } = useSharePlay();
  // This goes into the session info, and the phones that join open their player with it. Without a
  // page context it is Training.
  const pageContext = useNullablePageContext()?.navigationTabRef ?? NavigationTabRef.Training;
  const fetchFreshVideo = useFetchFreshVideoCallback();
  const navigation = useNavigation();

  const [startSession, isStarting] = useLoadingCallback(async () => {
    const video = await fetchFreshVideo(videoId).catch(recordSilently(CONTEXT));
    // The user has been told, or has gone.
    if (video === undefined || !navigation.isFocused()) return;
    try {
      // A null video passes the check above and ends here, like one without a file, so the catch
      // reports both.
      if (!video?.fileUrl) throw new Error('No file to share');
      const signature = encodeURIComponent(JSON.stringify(readSignature(video.fileUrl)));
      // An empty title gets the default name too, not just a missing one. The fallback address is
      // awaited while the arguments are built, so if that fails, the catch is reached before an
      // activity starts.
      const hasStarted = await sharePlay.startActivity(videoTitle || i18n._('Video chat QRN'), {
        extraInfo: writeSessionInfo({ contentId, videoId, pageContext, fileUrl: video.fileUrl }),
        fallbackURL: await getWebAppUrl(`player?videoId=${videoId}&videoQueryParams=${signature}`, false),
        prepareFirst: true,
      });
      if (hasStarted) void analytics.logSharePlaySessionStart();
    } catch (error) {
      handleError({ record: { error, context: CONTEXT } });
    }
  });

  function offerToQuit() {
    function quit(end: 'leaveSession' | 'endSession') {
      // This isn't awaited: the page goes at once, while the session info stays until the platform
      // reports the session as invalidated.
      void sharePlay[end]();
      removePage(navigation);
    }
    showAlert({
      title: i18n._('A video chat is already ongoing'),
      buttons: [
        { text: i18n._('Quit'), onPress: () => quit('leaveSession') },
        { text: i18n._('End for everyone'), style: 'destructive', onPress: () => quit('endSession') },
        { text: i18n._("Don't quit"), style: 'cancel' },
      ],
    });
  }

  return (
    <ActionIconButtonWithLabel
      variant="secondary"
      label={i18n._('SharePlay')}
      textColor={colors.text.overPage}
      loading={isStarting}
      onPress={isInSession ? offerToQuit : startSession}
    >
      {({ color }) => <SharePlayIcon color={color} />}
    </ActionIconButtonWithLabel>
  );
}
