import { createContext, type ReactNode, useContext, useMemo } from 'react';

type HeaderHeight = {
  /** In px, with the safe area's inset. 0 until measured, and for a header that isn't measured. */
  headerHeight: number;
};

const HeaderHeightContext = createContext<HeaderHeight | null>(null);

export function HeaderHeightProvider({ headerHeight, children }: HeaderHeight & { children: ReactNode }) {
  const value = useMemo(() => ({ headerHeight }), [headerHeight]);
  return <HeaderHeightContext.Provider value={value}>{children}</HeaderHeightContext.Provider>;
}

export function useHeaderHeight() {
  const context = useContext(HeaderHeightContext);
  if (!context) throw new Error('useHeaderHeight must be used within HeaderHeightProvider');
  return context;
}
