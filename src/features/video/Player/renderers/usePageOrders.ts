import { type Ref, type RefObject, useImperativeHandle, useRef } from 'react';
import type { WebPageHandle } from '~/platform/webPage/types';
import type { VideoRendererHandle, VideoSeekRequest } from './VideoRenderer';

/** A page's first message: from now on it can be given orders. */
export type PageLoaded = { type: 'pageLoaded' };

type PageCommands = {
  play: () => string;
  pause: () => string;
  seek: (request: VideoSeekRequest) => string;
  setVolume: (volume: number) => string;
};

/**
 * Hands the player's orders to a page. Whether it is to play may be decided before the page has loaded, such as by a user
 * who leaves: the page is told as soon as it can hear. `giveLastOrders` is to be called then, and when it has begun anew.
 */
export function usePageOrders(
  ref: Ref<VideoRendererHandle>,
  page: RefObject<WebPageHandle | null>,
  to: PageCommands,
  startsByItself: boolean,
) {
  const isLoaded = useRef(false);
  const last = useRef<{ order?: string; volume?: string }>({});

  useImperativeHandle(ref, () => {
    const run = (script: string) => page.current?.run(script);
    function order(script: string) {
      last.current.order = script;
      if (isLoaded.current) run(script);
    }
    return {
      play: () => order(to.play()),
      pause: () => order(to.pause()),
      seek: request => run(to.seek(request)),
      setVolume(volume) {
        last.current.volume = to.setVolume(volume);
        run(last.current.volume);
      },
    };
  }, [page, to]);

  return {
    giveLastOrders() {
      isLoaded.current = true;
      for (const script of Object.values(last.current)) page.current?.run(script);
      if (startsByItself) last.current.order ??= to.play();
    },
    /** It plays or has stopped, perhaps by itself, as at its end: nothing but another order changes that. */
    keepState(state: 'play' | 'pause') {
      last.current.order = to[state]();
    },
    isToPlay: () => last.current.order === to.play(),
  };
}
