import type { View } from './views';

const getFade = ({ props }: View) => (props.animationType === 'fade' ? 400 : 0);

type Host = {
  view: View;
  /** The dialog that it stands in. */
  outer?: Host;
  /** React Native asks for its window once, whatever the system answers. */
  isAsked: boolean;
  window: 'absent' | 'there' | 'closing';
};

type Phone = {
  os: 'android' | 'ios';
  later: (callback: () => void, milliseconds: number) => void;
  sendEvent: (view: View, type: string) => void;
  fail: (error: Error) => void;
};

/**
 * The windows that the system shows dialogs in. iOS puts one over the app and one over each dialog, and refuses another
 * without a word, also while the last one fades. Android shows them all.
 */
export function createDialogWindows({ os, later, sendEvent, fail }: Phone) {
  let hosts = new Map<number, Host>();
  /** Also those of dialogs that have left the tree, until they have faded. */
  const windows = new Set<Host>();
  const isCovered = (place?: Host) => [...windows].some(({ outer }) => outer === place);

  function open(host: Host) {
    host.isAsked = true;
    const canOpen = !isCovered(host.outer) && (!host.outer || host.outer.window === 'there');
    if (os === 'ios' && !canOpen) return;
    host.window = 'there';
    windows.add(host);
    later(() => sendEvent(host.view, 'topShow'), getFade(host.view));
  }

  function close(host: Host) {
    host.isAsked = false;
    if (host.window !== 'there') return;
    if (os === 'ios' && isCovered(host)) {
      fail(
        new Error('A dialog was closed under another: iOS closes that one, and leaves an empty window over the app'),
      );
    }
    host.window = 'closing';
    later(() => {
      host.window = 'absent';
      windows.delete(host);
      if (os === 'ios' && hosts.has(host.view.tag)) sendEvent(host.view, 'topDismiss');
    }, getFade(host.view));
  }

  return {
    isOpen: ({ tag }: View) => hosts.get(tag)?.window === 'there',
    /** Opens and closes them as the tree now says. */
    follow(roots: View[]) {
      const known = hosts;
      hosts = new Map();
      const visit = (view: View, outer?: Host) => {
        const host = view.viewName === 'RCTModalHostView' ? keep(view, outer) : outer;
        for (const child of view.children) visit(child, host);
      };
      const keep = (view: View, outer?: Host) => {
        const host: Host = known.get(view.tag) ?? { view, outer, isAsked: false, window: 'absent' };
        host.view = view;
        hosts.set(view.tag, host);
        return host;
      };
      for (const root of roots) visit(root);

      for (const [tag, host] of [...known].reverse()) if (!hosts.has(tag)) close(host);
      for (const host of hosts.values()) {
        const isWanted = host.view.props.visible !== false;
        if (isWanted && !host.isAsked) open(host);
        else if (!isWanted && host.isAsked) close(host);
      }
    },
  };
}
