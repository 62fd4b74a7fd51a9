import { useLingui } from '@lingui/react';
import { useRoute } from '@react-navigation/native';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { openTab } from '~/navigation/navigate';
import { getTabTitlesByTabRef, tabRoutes } from './tabs';

type HeaderTitleOptions = {
  /** The page's own title, which is never pressable. */
  customTitle?: string;
  withoutTitle?: boolean;
};

/** A page shows its own title or that of its tab, which leads back to the tab's first page. */
export function useBaseHeader(
  { customTitle, withoutTitle }: HeaderTitleOptions,
  navigationTabRef: NavigationTabRef | null | undefined,
) {
  // Draws the tab's title again when the language changes.
  useLingui();
  const route = useRoute();
  const target = navigationTabRef && !customTitle ? tabRoutes[navigationTabRef] : undefined;
  const tabTitle = navigationTabRef && !withoutTitle ? getTabTitlesByTabRef()[navigationTabRef] : undefined;
  return {
    title: customTitle || tabTitle,
    isPressable: target !== undefined && route.name !== target,
    onPress: () => target && openTab(target),
  };
}
