import { useEffect, useMemo, useRef } from 'react';
import { useScrollViewDisablerContext } from './ScrollViewDisablerProvider';

/** For the pan responder of something that is dragged inside a scrolling page. */
export function usePanGestureInScrollView() {
  const { setWhetherScrollEnabled } = useScrollViewDisablerContext();
  const isDragged = useRef(false);

  const handlers = useMemo(() => {
    const setDragged = (dragged: boolean) => {
      isDragged.current = dragged;
      setWhetherScrollEnabled(!dragged);
    };
    return {
      onPanResponderGrant: () => setDragged(true),
      onPanResponderRelease: () => setDragged(false),
      onPanResponderTerminate: () => setDragged(false),
      onPanResponderTerminationRequest: () => false,
    };
  }, [setWhetherScrollEnabled]);

  // An element that goes while it is dragged must not leave the page stuck.
  useEffect(
    () => () => {
      if (isDragged.current) setWhetherScrollEnabled(true);
    },
    [setWhetherScrollEnabled],
  );

  return handlers;
}
