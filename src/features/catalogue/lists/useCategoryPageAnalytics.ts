/*
 * Reports visits to a category page and departures from it through `useLogVisit`. Both events are
 * built from the same facts, so they can be matched; leaving adds the time spent.
 */
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import type { PageName } from '~/navigation/NavigationTabRef';

type CategoryPage = { isParentCategory: boolean; pageName: PageName };

/** Nothing is logged before the category's name is known. */
export function useCategoryPageAnalytics(
  categoryName: string | undefined,
  { isParentCategory, pageName }: CategoryPage,
) {
  const category = {
    categoryName: categoryName ?? '',
    connection: isParentCategory ? 'parent' : 'child',
    pageName,
  } as const;
  // The name is also the `subject`, which ties a visit to the category shown and not just to the
  // mounted page.
  useLogVisit({
    logVisit: () => analytics.logCategoryVisit(category),
    logLeave: ({ timeSpentOnPage }) => analytics.logCategoryLeave({ ...category, timeSpentOnPage }),
    subject: category.categoryName,
  });
}
