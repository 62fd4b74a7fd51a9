import { createContext, type ReactNode, useContext, useMemo } from 'react';

type HeaderHeight = {
  /** In px, with the safe area's inset. 0 until measured, and for a header that isn't measured. */
  headerHeight: number;
  /** The same for a header that floats over the content, and 0 for any other. */
  floatingHeight?: number;
};

const HeaderHeightContext = createContext<HeaderHeight | null>(null);

export function HeaderHeightProvider({
  headerHeight,
  floatingHeight,
  children,
}: HeaderHeight & { children: ReactNode }) {
  const value = useMemo(() => ({ headerHeight, floatingHeight }), [headerHeight, floatingHeight]);
  return <HeaderHeightContext.Provider value={value}>{children}</HeaderHeightContext.Provider>;
}

export function useHeaderHeight() {
  const context = useContext(HeaderHeightContext);
  if (!context) throw new Error('useHeaderHeight must be used within HeaderHeightProvider');
  return context;
}

/** How much of the content's top the page's header lies over, in px. */
export const useFloatingHeaderHeight = () => useContext(HeaderHeightContext)?.floatingHeight ?? 0;
