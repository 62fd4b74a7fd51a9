import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import type { ListRef } from './types';

/** Less is a click. In px. */
const SHORTEST_DRAG = 5;

/** No browser scrolls smoothly for longer. In milliseconds. */
const LONGEST_GLIDE = 700;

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
    const { signal } = listeners;
    let start: { pointer: number; offset: number } | undefined;
    let isDragging = false;

    const recordInteraction = () => list.current?.recordInteraction();
    for (const name of ['pointerdown', 'wheel', 'keydown']) {
      node.addEventListener(name, recordInteraction, { signal, passive: true });
    }

    node.addEventListener(
      'pointerdown',
      ({ pointerType, button, clientX }) => {
        isDragging = false;
        if (pointerType === 'mouse' && button === 0) start = { pointer: clientX, offset: node.scrollLeft };
      },
      { signal },
    );

    window.addEventListener(
      'pointermove',
      ({ clientX }) => {
        if (!start) return;
        const moved = clientX - start.pointer;
        if (Math.abs(moved) >= SHORTEST_DRAG) isDragging = true;
        if (!isDragging) return;
        node.style.scrollSnapType = 'none';
        node.scrollLeft = start.offset - moved;
      },
      { signal },
    );

    window.addEventListener(
      'pointerup',
      () => {
        if (start && isDragging) glideToItem(node, node.scrollLeft - start.offset);
        start = undefined;
      },
      { signal },
    );

    // The end of a drag is no press of what lies under it, and pictures stay where they are.
    node.addEventListener('click', event => isDragging && event.stopPropagation(), { signal, capture: true });
    node.addEventListener('dragstart', event => event.preventDefault(), { signal });
    return () => listeners.abort();
  }, [list]);
}

/** Goes on in the direction of the drag. Snapping waits meanwhile: browsers would jump. */
function glideToItem(node: HTMLElement, dragged: number) {
  const { left: edge } = node.getBoundingClientRect();
  const padding = Number.parseFloat(node.style.scrollPaddingLeft) || 0;
  const items = [...(node.firstElementChild?.children ?? [])];
  const distances = items.map(item => item.getBoundingClientRect().left - edge - padding);
  const [nearest = 0] = distances.sort((one, other) => Math.abs(one - dragged / 2) - Math.abs(other - dragged / 2));

  node.scrollBy({ left: nearest, behavior: 'smooth' });
  setTimeout(() => {
    node.style.scrollSnapType = '';
  }, LONGEST_GLIDE);
}
