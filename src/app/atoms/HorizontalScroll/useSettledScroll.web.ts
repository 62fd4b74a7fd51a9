import { useEffect, useEffectEvent } from 'react';
import type { UseSettledScroll } from './types';

/** Browsers without an event for the end of a scroll: silence for so many milliseconds is one. */
const SILENCE = 150;

export const useSettledScroll: UseSettledScroll = (scrollView, onSettled) => {
  const report = useEffectEvent(onSettled);

  useEffect(() => {
    const node = scrollView.current?.getScrollableNode();
    if (!(node instanceof HTMLElement)) return;

    // A browser rests on whole pixels of the screen, which may lie beside a page's edge.
    const settle = () => report(Math.round(node.scrollLeft), node.clientWidth);
    if ('onscrollend' in window) {
      node.addEventListener('scrollend', settle);
      return () => node.removeEventListener('scrollend', settle);
    }

    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(settle, SILENCE);
    };
    node.addEventListener('scroll', wait);
    return () => {
      clearTimeout(timer);
      node.removeEventListener('scroll', wait);
    };
  }, [scrollView]);

  return {};
};
