import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { recordSilently } from '~/core/errors/recordSilently';
import { wait } from '~/core/utils/promises';
import { isMusicPlaying } from '~/platform/otherAudio';
import { currentPlayingVideoIdSelector, setCurrentPlayingVideo, type VideoPlayerRoot } from '../videoPlayerSlice';

/** Until a video that was stopped can't be heard any more. */
const SILENCE_DELAY_MS = 600;

/** Whether a video begins without sound: from the start, or since another app was found to play music. */
export function useMuteBesideMusic(muted: boolean) {
  const dispatch = useDispatch();
  const store = useStore<VideoPlayerRoot>();
  const [isMuted, setIsMuted] = useState(muted);

  async function muteBesideMusic() {
    if (currentPlayingVideoIdSelector(store.getState())) {
      dispatch(setCurrentPlayingVideo(null));
      await wait(SILENCE_DELAY_MS);
    }
    if (await isMusicPlaying().catch(recordSilently('Getting isMusicPlaying'))) setIsMuted(true);
  }
  return { isMuted, muteBesideMusic };
}
