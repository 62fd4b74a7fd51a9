import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import type { UseSettledScroll } from './types';

/** Browsers without an event for the end of a scroll: silence for so many milliseconds is one. */
const SILENCE = 150;

/** How the user scrolls by hand. */
const gestures = ['touchmove', 'wheel', 'keydown'];

export const useSettledScroll: UseSettledScroll = (scrollView, currentPage, onSettled) => {
  const isByHand = useRef(false);
  const turnTo = useCallback(
    (x: number, animated = true) => {
      isByHand.current = false;
      scrollView.current?.scrollTo({ x, animated });
    },
    [scrollView],
  );

  const settle = useEffectEvent((node: HTMLElement) => {
    const { scrollLeft, clientWidth } = node;
    const page = Math.round(scrollLeft / clientWidth);
    // A browser rests on whole pixels of the screen, which may lie beside a page's edge.
    const isAtRest = Math.abs(scrollLeft - page * clientWidth) <= 1;
    if (isAtRest && (page === currentPage || isByHand.current)) onSettled(page * clientWidth, clientWidth);
    // This was the end of an earlier turn, or a way cut short, as by a screen reader that brings its place into view.
    else turnTo(currentPage * clientWidth);
  });

  useEffect(() => {
    const node = scrollView.current?.getScrollableNode();
    if (!(node instanceof HTMLElement)) return;

    const listening = new AbortController();
    const { signal } = listening;
    const onGesture = () => {
      isByHand.current = true;
    };
    for (const gesture of gestures) node.addEventListener(gesture, onGesture, { signal, passive: true });

    const onEnd = () => settle(node);
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(onEnd, SILENCE);
    };
    if ('onscrollend' in window) node.addEventListener('scrollend', onEnd, { signal });
    else node.addEventListener('scroll', wait, { signal });
    return () => {
      clearTimeout(timer);
      listening.abort();
    };
  }, [scrollView]);

  return { turnTo, handlers: {} };
};
