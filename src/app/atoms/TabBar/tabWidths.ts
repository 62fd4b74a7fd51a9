/** So much of a tab shows at the row's end that the user sees there is more. */
const HIDDEN_PART = 0.3;

export const getMaxFullyVisibleTabs = (isTablet: boolean) => (isTablet ? 6 : 4);

type TabRow = { rowWidth: number; tabCount: number; maxFullyVisibleTabs: number };

export function getTabWidth({ rowWidth, tabCount, maxFullyVisibleTabs }: TabRow, isScrollable = true) {
  const isOverflowing = isScrollable && tabCount > maxFullyVisibleTabs;
  return rowWidth / (isOverflowing ? maxFullyVisibleTabs - HIDDEN_PART : tabCount);
}
