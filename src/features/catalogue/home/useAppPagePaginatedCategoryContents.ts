import { usePaginatedQueryWithInitialData } from '~/core/hooks/usePaginatedQueryWithInitialData';
import type { AppPageCategory } from '../documents';
import { appPageCategoriesContentsPageLength } from '../useAppPageCategories';
import { GET_APP_PAGE_CATEGORY_CONTENTS } from './documents';

/** The contents that came with a category's page, and the others as they are asked for. */
export function useAppPagePaginatedCategoryContents({ id, contents }: AppPageCategory, onEndReached: () => void) {
  const { data, ...paging } = usePaginatedQueryWithInitialData(GET_APP_PAGE_CATEGORY_CONTENTS, {
    variables: { input: { id } },
    pagination: {
      limit: appPageCategoriesContentsPageLength,
      initialData: contents,
      getData: ({ category }) => category?.contents ?? [],
      onEndReached,
    },
  });
  return { ...paging, contents: data };
}
