import { createContext } from 'react';

type RefreshViewContextValue = {
  onRefresh?: () => unknown;
  refreshing?: boolean;
  /** Px at the page's bottom that a sticky footer lies over, the safe area included. */
  footerHeight?: number;
};

/** What a `RefreshView` tells the scrolling page in it. */
export const RefreshViewContext = createContext<RefreshViewContextValue>({});
