import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import {
  currentPlayingVideoIdSelector,
  currentPlayingVideoLocationIdSelector,
  setCurrentPlayingVideo,
  type VideoPlayerRoot,
} from './videoPlayerSlice';

type Options = {
  video: { id: string };
  /** Takes its turn back whenever its screen is in front. */
  autoplayWhenRefocused?: boolean;
};

/** Of any player. */
let latestStart: object | undefined;

/** A player plays only during its turn. Taking it ends that of the player before, and leaving the screen gives it up. */
export function useLimitPlayingVideoToOne({ video: { id }, autoplayWhenRefocused = false }: Options) {
  const dispatch = useDispatch();
  const store = useStore<VideoPlayerRoot>();
  const isFocused = useIsFocused();
  const [videoLocationId] = useState(() => Math.round(Math.random() * Date.now()));

  const isMyTurn = (state: VideoPlayerRoot) =>
    currentPlayingVideoIdSelector(state) === id && currentPlayingVideoLocationIdSelector(state) === videoLocationId;
  const userWantsToPlayVideo = useSelector(isMyTurn);

  const isThere = useRef(false);
  const takeTurn = () => dispatch(setCurrentPlayingVideo(id, videoLocationId));
  /** What must be done first may take a while: another start may have come by then, or the player have gone. */
  async function playVideo(prepare?: () => Promise<void>) {
    const start = {};
    latestStart = start;
    if (prepare) await prepare();
    if (isThere.current && latestStart === start) takeTurn();
  }
  /** Ends this player's turn only. */
  function stopVideo() {
    if (currentPlayingVideoLocationIdSelector(store.getState()) === videoLocationId) {
      dispatch(setCurrentPlayingVideo(null));
    }
  }

  const leave = useEffectEvent(stopVideo);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
      leave();
    };
  }, []);

  const followFocus = useEffectEvent(() => {
    if (!isFocused) stopVideo();
    else if (autoplayWhenRefocused && !userWantsToPlayVideo) takeTurn();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them can make it this player's turn, or end it
  useEffect(() => followFocus(), [isFocused, autoplayWhenRefocused, userWantsToPlayVideo]);

  return { userWantsToPlayVideo, playVideo, stopVideo, videoLocationId, isFocused };
}
