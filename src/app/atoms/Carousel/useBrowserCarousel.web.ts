import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import type { ListRef } from './types';

// The gap after an item is no part of what snaps: an item wider than the room for it could rest anywhere in between.
const snapping = new CSSStyleSheet();
snapping.replaceSync('[data-carousel] > * > * { scroll-margin-right: -16px }');
document.adoptedStyleSheets.push(snapping);

export function useBrowserCarousel(list: ListRef) {
  const { width } = useWindowDimensions();

  // Items snap to where the first one stands at rest, which may depend on the window.
  useEffect(() => {
    const node = list.current?.getScrollableNode();
    if (width && node instanceof HTMLElement && node.firstElementChild) {
      node.dataset.carousel = '';
      node.style.scrollPaddingLeft = getComputedStyle(node.firstElementChild).paddingLeft;
    }
  }, [list, width]);

  useEffect(() => {
    const node = list.current?.getScrollableNode();
    if (!(node instanceof HTMLElement)) return;

    const listeners = new AbortController();
    const recordInteraction = () => list.current?.recordInteraction();
    for (const name of ['pointerdown', 'wheel', 'keydown']) {
      node.addEventListener(name, recordInteraction, { signal: listeners.signal, passive: true });
    }
    return () => listeners.abort();
  }, [list]);
}
