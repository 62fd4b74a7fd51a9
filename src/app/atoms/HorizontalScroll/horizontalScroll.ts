import { Platform } from 'react-native';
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

// TalkBack reads on beyond the window's edge wherever it finds a scroll view. A row of tabs has to stay one for it. Pages
// must be none: it would turn them without the app's knowledge, and the next one would be silent.
const isAndroid = Platform.OS === 'android';
const tabsRole: object = isAndroid ? {} : { accessibilityRole: 'tablist' };
const pagesRole: object = isAndroid ? { accessibilityRole: 'pager' } : {};

/** The same for a row of tabs. */
export const horizontalTabs = { ...horizontalScroll, ...tabsRole, ...tabKeys };

/** The same for pages as wide as the view. */
export const horizontalPages = {
  ...horizontalScroll,
  ...pagesRole,
  pagingEnabled: true,
  bounces: false,
  scrollEventThrottle: 1,
} as const;
