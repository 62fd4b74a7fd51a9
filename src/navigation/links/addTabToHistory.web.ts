import type { createLinkingConfig } from './createLinkingConfig';

/**
 * A page opened on the address of a screen has no entry yet for the tab beneath it: without one, the browser's back
 * button would leave the app.
 */
export function addTabToHistory({
  getStateFromPath,
  getPathFromState,
  config,
}: ReturnType<typeof createLinkingConfig>) {
  // The navigator has marked the entry before: this is a reload, or a later start of the navigator.
  if (window.history.state) return;
  const address = window.location.pathname + window.location.search;
  const [tabs, linked] = getStateFromPath(address, config)?.routes ?? [];
  if (!linked) return;
  window.history.replaceState(null, '', getPathFromState({ routes: [tabs] }, config));
  window.history.pushState(null, '', address);
}
