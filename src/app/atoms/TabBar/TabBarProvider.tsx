import { createContext, type ReactNode, type RefObject, useContext, useMemo, useRef } from 'react';
import type Animated from 'react-native-reanimated';
import { device } from '~/platform/device';
import { getMaxFullyVisibleTabs } from './tabWidths';

type TabBarContextValue = {
  scrollViewTabBarRef: RefObject<Animated.ScrollView | null>;
  scrollViewTabBarContentRef: RefObject<Animated.ScrollView | null>;
  maxFullyVisibleTabs: number;
};

const TabBarContext = createContext<TabBarContextValue | null>(null);

/** Keeps a `TabBar` and its `TabBarContent` in step, wherever the page places the two. */
export function TabBarProvider({ children }: { children: ReactNode }) {
  const scrollViewTabBarRef = useRef<Animated.ScrollView>(null);
  const scrollViewTabBarContentRef = useRef<Animated.ScrollView>(null);
  const maxFullyVisibleTabs = getMaxFullyVisibleTabs(device.isTablet);
  const value = useMemo(
    () => ({ scrollViewTabBarRef, scrollViewTabBarContentRef, maxFullyVisibleTabs }),
    [maxFullyVisibleTabs],
  );
  return <TabBarContext.Provider value={value}>{children}</TabBarContext.Provider>;
}

export function useTabBarContext() {
  const context = useContext(TabBarContext);
  if (!context) throw new Error('useTabBarContext must be used within TabBarProvider');
  return context;
}
