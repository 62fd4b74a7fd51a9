import { type RefObject, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { wait } from '~/core/utils/promises';

/** While its screen slides in, the anchor isn't yet where it will be. */
const SCREEN_TRANSITION_MS = 500;
const SCROLL_MS = 300;

export type AnchorPlace = { x: number; y: number; width: number; height: number };

const measure = (view: View | null) =>
  new Promise<AnchorPlace>(resolve => view?.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })));

type AnchorPlaceOptions = {
  anchor: RefObject<View | null>;
  isWanted: boolean;
  scrollToPosition?: (y: number) => void;
};

/** Where the anchor lies in the window, once it has come to rest there and, if asked, was scrolled into view. */
export function useAnchorPlace({ anchor, isWanted, scrollToPosition }: AnchorPlaceOptions) {
  const { width: windowWidth, height: windowHeight } = useWindowDimensions();
  const [place, setPlace] = useState<AnchorPlace>();
  const hasScrolled = useRef(false);
  const latestScroll = useRef(scrollToPosition);
  latestScroll.current = scrollToPosition;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a window of another width has moved the anchor
  useEffect(() => {
    if (!isWanted) return;
    let isOutdated = false;

    async function scrollIntoView() {
      const { y } = await measure(anchor.current);
      if (isOutdated) return;
      hasScrolled.current = true;
      latestScroll.current?.(y > windowHeight / 3 ? y - windowHeight / 3 : y);
      await wait(SCROLL_MS);
    }

    async function find() {
      await wait(SCREEN_TRANSITION_MS);
      if (latestScroll.current && !hasScrolled.current) await scrollIntoView();
      const found = await measure(anchor.current);
      if (!isOutdated) setPlace(found);
    }

    void find();
    return () => {
      isOutdated = true;
      setPlace(undefined);
    };
  }, [anchor, isWanted, windowWidth, windowHeight]);

  return place;
}
