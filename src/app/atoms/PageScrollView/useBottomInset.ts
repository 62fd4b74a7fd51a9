import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RefreshViewContext } from './RefreshViewContext';

/** Px that a page's content keeps free at its end. The tab bar takes the safe area upon itself. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets();
  const isAboveTabBar = useContext(BottomTabBarHeightContext) !== undefined;
  return useContext(RefreshViewContext).footerHeight ?? (isAboveTabBar ? 0 : bottom);
}
