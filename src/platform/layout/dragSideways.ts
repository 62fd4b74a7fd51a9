/** Less is a click. In px. */
const SHORTEST_DRAG = 5;

/** No browser scrolls smoothly for longer. In milliseconds. */
const LONGEST_GLIDE = 700;

/** These take a drag for themselves. */
const DRAGGED_THEMSELVES = 'input, textarea, [role="slider"]';

type Drag = { row: HTMLElement; x: number; y: number; offset: number };

/** Lets a mouse drag what a finger moves sideways. Whole pages aren't dragged: they are turned by their tabs. */
export function dragSidewaysByMouse() {
  let drag: Drag | undefined;
  let isDragging = false;

  addEventListener('pointerdown', ({ target, pointerType, button, clientX: x, clientY: y }) => {
    isDragging = false;
    const row = pointerType === 'mouse' && button === 0 ? findRow(target) : undefined;
    drag = row && { row, x, y, offset: row.scrollLeft };
  });
  addEventListener('pointermove', ({ clientX, clientY }) => {
    if (!drag) return;
    const moved = clientX - drag.x;
    const movedDown = Math.abs(clientY - drag.y);
    if (!isDragging) {
      if (Math.max(Math.abs(moved), movedDown) < SHORTEST_DRAG) return;
      if (movedDown > Math.abs(moved)) {
        drag = undefined;
        return;
      }
      isDragging = true;
      getSelection()?.removeAllRanges();
      Object.assign(drag.row.style, { scrollSnapType: 'none', userSelect: 'none' });
    }
    drag.row.scrollLeft = drag.offset - moved;
  });
  addEventListener('pointerup', () => {
    if (drag && isDragging) {
      drag.row.style.userSelect = '';
      if (isCarousel(drag.row)) glideToItem(drag.row, drag.row.scrollLeft - drag.offset);
    }
    drag = undefined;
  });

  // The end of a drag is no press of what lies under it, and pictures stay where they are. Clicks by keys have no detail.
  addEventListener('click', event => isDragging && event.detail > 0 && event.stopPropagation(), { capture: true });
  addEventListener('dragstart', event => drag && event.preventDefault());
}

const isCarousel = (row: HTMLElement) => 'carousel' in row.dataset;

/** What scrolls sideways under the mouse. */
function findRow(target: EventTarget | null) {
  if (!(target instanceof Element) || target.closest(DRAGGED_THEMSELVES)) return;
  for (let node: Element | null = target; node instanceof HTMLElement; node = node.parentElement) {
    if (node.scrollWidth <= node.clientWidth) continue;
    const { overflowX, scrollSnapType } = getComputedStyle(node);
    if (overflowX === 'auto') return scrollSnapType === 'none' || isCarousel(node) ? node : undefined;
  }
}

/** Goes on in the direction of the drag. Snapping waits meanwhile: browsers would jump. */
function glideToItem(row: HTMLElement, dragged: number) {
  const { left: edge } = row.getBoundingClientRect();
  const padding = Number.parseFloat(row.style.scrollPaddingLeft) || 0;
  const items = [...(row.firstElementChild?.children ?? [])];
  const distances = items.map(item => item.getBoundingClientRect().left - edge - padding);
  const [nearest = 0] = distances.sort((one, other) => Math.abs(one - dragged / 2) - Math.abs(other - dragged / 2));

  row.scrollBy({ left: nearest, behavior: 'smooth' });
  setTimeout(() => {
    row.style.scrollSnapType = '';
  }, LONGEST_GLIDE);
}
