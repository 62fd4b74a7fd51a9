/**
 * A browser tells every part of a page that another page covers that it is now 0 px wide. The covered page would draw
 * itself anew for that while the next one opens, and once more when it comes back.
 */
export function ignoreHiddenLayouts() {
  const { ResizeObserver } = window;
  window.ResizeObserver = class extends ResizeObserver {
    constructor(callback: ResizeObserverCallback) {
      super((entries, observer) => {
        const drawn = entries.filter(({ target }) => target.getClientRects().length > 0);
        if (drawn.length > 0) callback(drawn, observer);
      });
    }
  };
}
