import { UIManager, type ViewStyle } from 'react-native';
import { dragSidewaysByMouse } from './dragSideways';
import { isLaptop } from './isLaptop';
import { scrollFromAnywhere } from './scrollFromAnywhere';

/** Lets a browser's window be to the app what a phone's screen is. To be called before anything is measured. */
export function behaveAsPhone() {
  ignoreHiddenLayouts();
  dragSidewaysByMouse();
  scrollFromAnywhere();
  if (matchMedia('(pointer: fine)').matches) stayInColumn();
}

const COLUMN = `
  html { overflow: hidden; background: #e2e2e2 }
  body { max-width: ${isLaptop ? 430 : 820}px; margin: 0 auto; overflow: visible; contain: layout }
  #root { overflow: hidden }
  * { scrollbar-width: none }
  @media (prefers-color-scheme: dark) { html { background: #151515 } }
`;

/**
 * A wide window shows a phone in its middle, and what opened as a tablet gets no wider than one. For the toolkit that
 * column is the window, so that dialogs and all that is placed by the window's size and coordinates stay in it.
 */
function stayInColumn() {
  const style = document.createElement('style');
  style.textContent = COLUMN;
  document.head.append(style);

  const { visualViewport } = window;
  if (visualViewport) {
    Object.defineProperty(visualViewport, 'width', { get: () => document.body.clientWidth / visualViewport.scale });
  }
  const { measureInWindow } = UIManager;
  UIManager.measureInWindow = (node, callback) =>
    measureInWindow(node, (x, ...rest) => callback(x - document.body.getBoundingClientRect().left, ...rest));
}

/**
 * A browser tells every part of a page that another page covers that it is now 0 px wide. The covered page would draw
 * itself anew for that while the next one opens, and once more when it comes back.
 */
function ignoreHiddenLayouts() {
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

/** A phone takes covered tabs off the screen. Here they would be styled and drawn with every change. */
export const coveredTabStyle: ViewStyle & { contentVisibility: string } = { contentVisibility: 'hidden' };
