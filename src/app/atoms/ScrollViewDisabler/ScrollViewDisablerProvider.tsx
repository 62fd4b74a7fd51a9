/*
 * Holds one flag for all that is below the provider: a drag turns it off through the setter and on
 * again when it ends, and readers of the context follow it.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';

type ScrollViewDisabler = { scrollEnabled: boolean; setWhetherScrollEnabled: (scrollEnabled: boolean) => void };

/**
 * Without a provider above, scrolling counts as enabled and the setter does nothing.
 */
const ScrollViewDisablerContext = createContext<ScrollViewDisabler>({
  scrollEnabled: true,
  setWhetherScrollEnabled: () => {},
});

/** Lets what is dragged inside a scrolling page keep the page still meanwhile. */
export function ScrollViewDisablerProvider({ children }: { children: ReactNode }) {
  const [scrollEnabled, setWhetherScrollEnabled] = useState(true);
  // React keeps the setter the same, so consumers get a new value only when the flag changes.
  const value = useMemo(() => ({ scrollEnabled, setWhetherScrollEnabled }), [scrollEnabled]);
  return <ScrollViewDisablerContext.Provider value={value}>{children}</ScrollViewDisablerContext.Provider>;
}

export const useScrollViewDisablerContext = () => useContext(ScrollViewDisablerContext);
