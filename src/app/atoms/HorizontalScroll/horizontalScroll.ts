import { tabKeys } from '~/app/atoms/AppPressable/arrowKeys';

/** Properties of every list and scroll view that scrolls sideways. */
export const horizontalScroll = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  // A tap on the status bar of iOS leads to the top only where a single scroll view in sight wants it.
  scrollsToTop: false,
} as const;

/** The same for a row of tabs. */
export const horizontalTabs = { ...horizontalScroll, accessibilityRole: 'tablist', ...tabKeys } as const;

/** The same for pages as wide as the view. */
export const horizontalPages = {
  ...horizontalScroll,
  pagingEnabled: true,
  // On Android, pages within a page would never be turned by a finger.
  nestedScrollEnabled: true,
  bounces: false,
  scrollEventThrottle: 1,
} as const;
