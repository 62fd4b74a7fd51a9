import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { askAgain } from '~/core/client/askAgain';
import { DisplayedContentType, Page } from '~/core/schemaEnums';
import { APP_GET_PAGE_CATEGORIES, type AppPageCategory } from './documents';
import { GET_APP_PAGE_CATEGORY_CONTENTS } from './home/documents';

/** Of each category. One more than a row shows: its picture stands for all that follow. */
export const appPageCategoriesContentsPageLength = 16;

const shownTypes = new Set<string>(Object.values(DisplayedContentType));

const pinnedTypes: Record<Page, DisplayedContentType[]> = {
  [Page.Training]: [DisplayedContentType.Program, DisplayedContentType.Category],
  [Page.Nutrition]: [DisplayedContentType.MealPlan, DisplayedContentType.Category],
};

/** A newer server may know types that this app doesn't. */
const isVisible = ({ displayedContentType, childrenCategories, contents }: AppPageCategory) =>
  shownTypes.has(displayedContentType) && childrenCategories.length + contents.length > 0;

/** The first category stands at the top of the page when it is of the page's main kind; all others are rows. */
export function arrangeCategories(page: Page, categories: AppPageCategory[] | undefined) {
  const visible = categories?.filter(isVisible);
  const first = visible?.[0];
  const pinnedCategory = first && pinnedTypes[page].includes(first.displayedContentType) ? first : null;
  return { pinnedCategory, pageCategories: visible?.filter(({ id }) => id !== pinnedCategory?.id) };
}

export function useAppPageCategories(page: Page) {
  const { data, error, loading, refetch, client } = useQuery(APP_GET_PAGE_CATEGORIES, {
    variables: { page, contentOffset: 0, contentLimit: appPageCategoriesContentsPageLength },
  });
  const categories = data?.categoriesByPage;
  const arranged = useMemo(() => arrangeCategories(page, categories), [page, categories]);
  /** With what the first category shows behind its first page. */
  const refetchCategories = async () => {
    await refetch();
    await askAgain(client, [GET_APP_PAGE_CATEGORY_CONTENTS]);
  };
  return { ...arranged, errorCategories: error, areCategoriesLoading: loading, refetchCategories };
}
