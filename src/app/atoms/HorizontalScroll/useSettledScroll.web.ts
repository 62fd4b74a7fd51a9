import { useEffect, useEffectEvent } from 'react';
import type { UseSettledScroll } from './types';

/** Browsers without an event for the end of a scroll: silence for so many milliseconds is one. */
const SILENCE = 150;

export const useSettledScroll: UseSettledScroll = (scrollView, currentPage, onSettled) => {
  const settle = useEffectEvent((node: HTMLElement) => {
    const { scrollLeft, clientWidth } = node;
    const page = scrollLeft / clientWidth;
    const isBetweenPages = Math.abs(page - Math.round(page)) * clientWidth > 1;
    // The way was cut short, as by a screen reader that brings its place into view. It ends here.
    if (isBetweenPages) node.scrollLeft = currentPage * clientWidth;
    // A browser rests on whole pixels of the screen, which may lie beside a page's edge.
    else onSettled(Math.round(scrollLeft), clientWidth);
  });

  useEffect(() => {
    const node = scrollView.current?.getScrollableNode();
    if (!(node instanceof HTMLElement)) return;

    const onEnd = () => settle(node);
    if ('onscrollend' in window) {
      node.addEventListener('scrollend', onEnd);
      return () => node.removeEventListener('scrollend', onEnd);
    }

    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(onEnd, SILENCE);
    };
    node.addEventListener('scroll', wait);
    return () => {
      clearTimeout(timer);
      node.removeEventListener('scroll', wait);
    };
  }, [scrollView]);

  return {};
};
