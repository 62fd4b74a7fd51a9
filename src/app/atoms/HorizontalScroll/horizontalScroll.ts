import { tabKeys } from '~/app/atoms/AppPressable/arrowKeys';

/** Properties of every list and scroll view that scrolls sideways. */
export const horizontalScroll = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  // A tap on the status bar of iOS leads to the top only where a single scroll view in sight wants it.
  scrollsToTop: false,
  // On Android, what lies in a page beside others would never be scrolled by a finger: the pages would be turned.
  nestedScrollEnabled: true,
} as const;

/** The same for a row of tabs. */
export const horizontalTabs = { ...horizontalScroll, accessibilityRole: 'tablist', ...tabKeys } as const;

/** The same for pages as wide as the view. */
export const horizontalPages = {
  ...horizontalScroll,
  pagingEnabled: true,
  bounces: false,
  scrollEventThrottle: 1,
} as const;
