import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

/** Less is a press. In px. */
const SHORTEST_DRAG = 5;

/** These take a drag for themselves. */
const DRAGGED_THEMSELVES = 'input, textarea, [role="slider"]';

type PullOptions = {
  isEnabled: boolean;
  /** Told how far a finger or the mouse has pulled, in px. */
  onPull: (distance: number) => void;
  onRelease: () => void;
};

/** Follows drags downwards that begin while the scroller is at its top. The element given is the scroller's child. */
export function usePull(child: RefObject<View | null>, { isEnabled, onPull, onRelease }: PullOptions) {
  const pull = useEffectEvent(onPull);
  const release = useEffectEvent(onRelease);

  useEffect(() => {
    const node: unknown = child.current;
    const scroller = node instanceof HTMLElement && node.parentElement;
    if (!isEnabled || !scroller) return;

    const listeners = new AbortController();
    const { signal } = listeners;
    let start: { x: number; y: number } | undefined;
    let isPulling = false;

    function begin(target: EventTarget | null, { clientX, clientY }: MouseEvent | Touch) {
      isPulling = false;
      start = scroller && canPull(target, scroller) ? { x: clientX, y: clientY } : undefined;
    }

    function move(event: Event, { clientX, clientY }: MouseEvent | Touch) {
      if (!start || !scroller) return;
      const x = Math.abs(clientX - start.x);
      const y = clientY - start.y;
      if (!isPulling) {
        if (Math.max(x, Math.abs(y)) < SHORTEST_DRAG) return;
        // Something inside the page may have taken the drag and keeps the page still.
        if (y < x || getComputedStyle(scroller).overflowY === 'hidden') {
          start = undefined;
          return;
        }
        isPulling = true;
        scroller.style.userSelect = 'none';
        getSelection()?.removeAllRanges();
      }
      event.preventDefault();
      pull(Math.max(y - SHORTEST_DRAG, 0));
    }

    function end() {
      if (isPulling && start && scroller) {
        scroller.style.userSelect = '';
        release();
      }
      start = undefined;
    }

    scroller.addEventListener('touchstart', event => begin(event.target, event.touches[0]), { signal, passive: true });
    scroller.addEventListener('touchmove', event => move(event, event.touches[0]), { signal, passive: false });
    scroller.addEventListener('touchend', end, { signal });
    scroller.addEventListener('touchcancel', end, { signal });
    scroller.addEventListener('mousedown', event => event.button === 0 && begin(event.target, event), { signal });
    window.addEventListener('mousemove', event => move(event, event), { signal });
    window.addEventListener('mouseup', end, { signal });

    // The end of a pull is no press of what lies under it, and pictures stay where they are.
    scroller.addEventListener('click', event => isPulling && event.stopPropagation(), { signal, capture: true });
    scroller.addEventListener('dragstart', event => start && event.preventDefault(), { signal });
    return () => listeners.abort();
  }, [child, isEnabled]);
}

function canPull(target: EventTarget | null, scroller: Element) {
  if (!(target instanceof Element) || target.closest(DRAGGED_THEMSELVES)) return false;
  for (let node: Element | null = target; node && node !== scroller.parentElement; node = node.parentElement) {
    if (node.scrollTop > 0) return false;
  }
  return true;
}
