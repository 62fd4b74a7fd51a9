import { useEffect, useEffectEvent } from 'react';
import type { UseWheelZoom } from './types';

export const useWheelZoom: UseWheelZoom = (area, onZoom, { leavesWheelToPage = false } = {}) => {
  const zoom = useEffectEvent(onZoom);

  useEffect(() => {
    const node: unknown = area.current;
    if (!(node instanceof HTMLElement)) return;

    const onWheel = (event: WheelEvent) => {
      // Browsers tell of a pinch as of a turn with this key.
      if (leavesWheelToPage && !event.ctrlKey) return;
      event.preventDefault();
      zoom(Math.exp(-event.deltaY / 300));
    };
    node.addEventListener('wheel', onWheel, { passive: false });
    return () => node.removeEventListener('wheel', onWheel);
  }, [area, leavesWheelToPage]);
};
