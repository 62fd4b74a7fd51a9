import { useEffect, useEffectEvent, useState } from 'react';
import { useNullablePageContext } from '~/app/atoms/PageWithHeader/PageContextProvider';
import { handleError } from '~/core/errors/handleError';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { useLimitPlayingVideoToOne } from '../useLimitPlayingVideoToOne';
import type { PlaybackProps } from './PlayerProps';
import { useMuteBesideMusic } from './useMuteBesideMusic';

type Options = Pick<PlaybackProps, 'video' | 'contentId' | 'aloneOnThisScreen' | 'muted' | 'muteWhenMusicIsPlaying'> & {
  turn: ReturnType<typeof useLimitPlayingVideoToOne>;
  startsByItself: boolean;
  /** It begins with a picture that stands, and shows it again whenever its screen is back in front. */
  isShownOnly: boolean;
};

/** The ways in which a video begins: on a press, or by itself as soon as its screen is in front. */
export function useStartVideo({
  video,
  contentId,
  aloneOnThisScreen,
  muted = false,
  muteWhenMusicIsPlaying,
  turn,
  startsByItself,
  isShownOnly,
}: Options) {
  const page = useNullablePageContext();
  const { isMuted, muteBesideMusic } = useMuteBesideMusic(muted);
  const [hasStartedByItself, setHasStartedByItself] = useState(false);

  async function playVideo() {
    if (video.liveStartDate && !aloneOnThisScreen) openLiveVideo();
    else await turn.playVideo(muteWhenMusicIsPlaying ? muteBesideMusic : undefined);
  }

  /** A live video among others plays on its own page. */
  function openLiveVideo() {
    if (contentId) {
      const pageContext = page?.navigationTabRef ?? NavigationTabRef.MySpace;
      navigate('Player', { contentId, pageContext, autoplay: true });
    } else {
      handleError({ record: { error: new Error('Live video in incompatible context'), context: 'Live video' } });
    }
  }

  const startByItself = useEffectEvent(() => {
    setHasStartedByItself(true);
    void playVideo();
  });
  const isDue = startsByItself && !hasStartedByItself;
  useEffect(() => {
    if (isDue && turn.isFocused) startByItself();
  }, [isDue, turn.isFocused]);

  useEffect(() => {
    if (isShownOnly && turn.isFocused) return () => setHasStartedByItself(false);
  }, [isShownOnly, turn.isFocused]);

  const stop = useEffectEvent(() => {
    setHasStartedByItself(false);
    turn.stopVideo();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another video begins anew
  useEffect(() => {
    if (startsByItself) return () => stop();
  }, [startsByItself, video.id]);

  return {
    playVideo,
    /** It will start without a press. */
    isDue,
    isMuted,
  };
}
