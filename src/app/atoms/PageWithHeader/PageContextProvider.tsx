import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';

type PageContextValue = { navigationTabRef: NavigationTabRef };

const PageContext = createContext<PageContextValue | null>(null);

type PageContextProviderProps = { navigationTabRef?: NavigationTabRef | null; children: ReactNode };

/** The tab under which a page was opened. A page opened under none leaves the enclosing page's context in place. */
export function PageContextProvider({ navigationTabRef, children }: PageContextProviderProps) {
  const outer = useContext(PageContext);
  const own = useMemo(() => navigationTabRef && { navigationTabRef }, [navigationTabRef]);
  return <PageContext.Provider value={own || outer}>{children}</PageContext.Provider>;
}

export const useNullablePageContext = () => useContext(PageContext);
