/** The keys that scroll a page, by the share of its height that they move it. */
const steps: Record<string, number> = {
  ArrowUp: -0.1,
  ArrowDown: 0.1,
  PageUp: -0.9,
  PageDown: 0.9,
  ' ': 0.9,
  Home: -1000,
  End: 1000,
};

/**
 * A browser scrolls what lies under the mouse or holds the focus. On a website that is always the page; here the page is
 * one part of many, which the wheel beside the column and the keys after a start or a change of tabs would not reach.
 */
export function scrollFromAnywhere() {
  addEventListener('wheel', ({ target, deltaY }) => {
    if (target === document.documentElement) findPage()?.scrollBy(0, deltaY);
  });

  addEventListener('keydown', event => {
    const { key, target, defaultPrevented, altKey, ctrlKey, metaKey } = event;
    if (!(key in steps) || defaultPrevented || altKey || ctrlKey || metaKey || !(target instanceof Element)) return;
    // What has the focus may have its own use for the others.
    const isForPage = target === document.body || (key.startsWith('Page') && !findScroller(target));
    const page = isForPage && findPage();
    if (!page) return;
    event.preventDefault();
    page.scrollBy({ top: steps[key] * page.clientHeight, behavior: 'smooth' });
  });
}

/** What scrolls in the middle of the window: the page, or the dialog over it. */
const findPage = () => findScroller(document.elementFromPoint(innerWidth / 2, innerHeight / 2));

function findScroller(element: Element | null): Element | undefined {
  if (!element) return;
  const isScroller = element.scrollHeight > element.clientHeight && getComputedStyle(element).overflowY === 'auto';
  return isScroller ? element : findScroller(element.parentElement);
}
