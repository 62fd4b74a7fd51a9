import { createDialogWindows } from './dialogWindows';
import type { Outside } from './outside';

type Props = Record<string, unknown>;

/** A native view as the renderer made it. */
export type View = { tag: number; viewName: string; props: Props; instanceHandle: unknown; children: View[] };

type SendEvent = (instanceHandle: unknown, type: string, payload: object) => void;

/** Nothing is laid out: every view is as large as the screen. */
export const screen = { width: 390, height: 844 };
const box = [0, 0, screen.width, screen.height] as const;
const measure = (_view: View, answer: (...sizes: number[]) => void) => answer(...box, 0, 0);
const measureInWindow = (_view: View, answer: (...sizes: number[]) => void) => answer(...box);
const measureLayout = (_view: View, _relativeTo: View, _fail: unknown, answer: (...sizes: number[]) => void) =>
  answer(...box);

const withParts = (view: View, children: View[], props?: Props | null): View => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

const lengths =
  /^(width|height|top|right|bottom|left|gap|fontSize|letterSpacing|(margin|padding|inset)\w*|\w+(Width|Height|Radius|Gap))$/;

/** A browser understands more, such as a gap of "8px 16px". A phone leaves it out without a word. */
const isReadable = ([name, value]: [string, unknown]) =>
  typeof value !== 'string' || !lengths.test(name) || /^(auto|-?[\d.]+%?)$/.test(value);

/** A phone takes these only where none of their single edges or corners has a value, whichever came last. */
const shorthands: Record<string, RegExp | undefined> = {
  marginVertical: /^margin(Top|Bottom)$/,
  marginHorizontal: /^margin(Left|Right)$/,
  paddingVertical: /^padding(Top|Bottom)$/,
  paddingHorizontal: /^padding(Left|Right)$/,
  borderRadius: /^border(Top|Bottom)(Left|Right)Radius$/,
};

const isWithoutEffect = (name: string, index: number, names: string[]) =>
  names.slice(0, index).some(earlier => shorthands[name]?.test(earlier));

/** The renderer's native side: keeps the tree that the app draws, and hands events back. */
export function createViews(
  { os, fail }: Pick<Outside, 'os' | 'fail'>,
  later: (callback: () => void, milliseconds?: number) => void,
) {
  const roots = new Map<number, View[]>();
  let send: SendEvent = () => {};
  const sendEvent = ({ instanceHandle }: View, type: string, payload: object = {}) =>
    send(instanceHandle, type, payload);

  const dialogs = createDialogWindows({ os, later, sendEvent, fail });
  const withDescendants = (view: View): View[] =>
    view.viewName === 'RCTModalHostView' && !dialogs.isOpen(view)
      ? []
      : [view, ...view.children.flatMap(withDescendants)];
  const getAll = () => [...roots.values()].flat().flatMap(withDescendants);

  /** What a view was told last: a picture that it has loaded, any other its size. */
  const told = new Map<number, string>();
  const tell = (view: View, type: string, payload?: object) => {
    if (told.get(view.tag) === type) return;
    told.set(view.tag, type);
    sendEvent(view, type, payload);
  };
  function tellViews() {
    dialogs.follow([...roots.values()].flat());
    for (const view of getAll()) {
      if (view.viewName.includes('ExpoImage')) tell(view, 'topLoad', { source: screen });
      else if (view.props.onLayout) tell(view, 'topLayout', { layout: { x: 0, y: 0, ...screen } });
    }
  }

  const uiManager = {
    createNode(tag: number, viewName: string, _root: number, props: Props | null, instanceHandle: unknown): View {
      const unreadable = Object.entries(props ?? {}).find(entry => !isReadable(entry));
      if (unreadable) fail(new Error(`A phone can't read the style "${unreadable.join(': ')}" of a ${viewName}`));
      const overruled = Object.keys(props ?? {}).find(isWithoutEffect);
      if (overruled) fail(new Error(`The "${overruled}" of a ${viewName} changes nothing: set its edges or corners`));
      return { tag, viewName, props: props ?? {}, instanceHandle, children: [] };
    },
    cloneNode: (view: View) => withParts(view, view.children),
    cloneNodeWithNewChildren: (view: View, children: View[] = []) => withParts(view, children),
    cloneNodeWithNewProps: (view: View, props: Props) => withParts(view, view.children, props),
    cloneNodeWithNewChildrenAndProps: (view: View, ...parts: [View[], Props] | [Props]) =>
      parts.length === 2 ? withParts(view, ...parts) : withParts(view, [], parts[0]),
    createChildSet: (): View[] => [],
    appendChild(view: View, child: View) {
      view.children.push(child);
      return view;
    },
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot(root: number, views: View[]) {
      roots.set(root, views);
      later(tellViews);
    },
    registerEventHandler(handler: SendEvent) {
      send = handler;
    },
    measure,
    measureInWindow,
    measureLayout,
    getBoundingClientRect: () => box,
    getRelativeLayoutMetrics: () => box,
    findShadowNodeByTag_DEPRECATED: () => null,
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent() {},
    setNativeProps() {},
    dispatchCommand() {},
    findNodeAtPoint() {},
    setIsJSResponder() {},
    compareDocumentPosition: () => 0,
    getParentNode: () => null,
    getChildNodes: () => [],
    getTextContent: () => '',
    isConnected: () => true,
    unstable_getCurrentEventPriority: () => 16,
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 4,
    unstable_IdleEventPriority: 536_870_912,
  };
  const dom = {
    linkRootNode: () => ({}),
    getParentNode: () => null,
    getChildNodes: () => [],
    isConnected: () => true,
    compareDocumentPosition: () => 0,
    getTextContent: () => '',
    getBoundingClientRect: () => box,
    getOffset: () => [null, 0, 0],
    getScrollPosition: () => [0, 0],
    getScrollSize: () => [screen.width, screen.height],
    getInnerSize: () => [screen.width, screen.height],
    getBorderWidth: () => [0, 0, 0, 0],
    getTagName: () => 'RN:View',
    hasPointerCapture: () => false,
    setNativeProps() {},
    measure,
    measureInWindow,
    measureLayout,
  };
  return { uiManager, dom, getAll, sendEvent };
}
