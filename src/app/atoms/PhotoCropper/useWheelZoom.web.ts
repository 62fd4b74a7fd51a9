import { useEffect, useEffectEvent } from 'react';
import type { UseWheelZoom } from './types';

export const useWheelZoom: UseWheelZoom = (area, onZoom) => {
  const zoom = useEffectEvent(onZoom);

  useEffect(() => {
    const node: unknown = area.current;
    if (!(node instanceof HTMLElement)) return;

    const onWheel = (event: WheelEvent) => {
      event.preventDefault();
      zoom(Math.exp(-event.deltaY / 300));
    };
    node.addEventListener('wheel', onWheel, { passive: false });
    return () => node.removeEventListener('wheel', onWheel);
  }, [area]);
};
