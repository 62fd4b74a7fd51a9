/*
 * Loads a category and shows its contents as a row, leaving out the item that the page is about.
 * Which id stands for that item depends on the category's displayed content type, so a table picks
 * the part of a content to compare. The row takes no room while it first loads or when nothing
 * else is left; a failed load offers a retry.
 */
import { NetworkStatus } from '@apollo/client';
import { useMemo } from 'react';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { DisplayedContentType } from '~/core/schemaEnums';
import type { AppContent } from '~/features/catalogue/documents';
import { Category } from '~/features/catalogue/home/Category';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { useCategoryQuery } from '../Category/useCategory';

type OtherItemsInCategoryProps = {
  categoryId: string;
  /** Of the file, program or other item that the page shows already. */
  contentSubentityId: string;
  pageContext: NavigationTabRef;
};

/** The row of what else lies in the category from which an item was opened. */
export function OtherItemsInCategory({ categoryId, contentSubentityId, pageContext }: OtherItemsInCategoryProps) {
  const { category, loading, networkStatus, refetch } = useCategoryQuery(categoryId);
  // Makes a copy with fewer contents, as the category from the query must not be changed in place.
  const others = useMemo(
    () =>
      category && {
        ...category,
        contents: category.contents.filter(
          content => getSubentityId(content, category.displayedContentType) !== contentSubentityId,
        ),
      },
    [category, contentSubentityId],
  );

  // Checked before `loading`, so a row that is already there stays during a refetch.
  if (others) {
    if (others.contents.length === 0) return null;
    return (
      <>
        <Category category={others} pageContext={pageContext} />
        <Spacer verticalUnit={12} />
      </>
    );
  }
  // A refetch goes on to the failure view, which thus stays in place and can show that it is
  // trying again.
  if (loading && networkStatus !== NetworkStatus.refetch) return null;
  return <ListFailure refetch={refetch} isRefetching={loading} />;
}

const getSubentity: { [Type in DisplayedContentType]?: (content: AppContent) => { id: string } | null } = {
  [DisplayedContentType.DownloadableFileAsset]: content => content.downloadableFileAsset,
  [DisplayedContentType.Video]: content => content.video,
  [DisplayedContentType.Program]: content => content.program,
  [DisplayedContentType.Recipe]: content => content.recipe,
  [DisplayedContentType.RecipeList]: content => content.recipeList,
  [DisplayedContentType.MealPlan]: content => content.mealPlan,
  [DisplayedContentType.ArticleList]: content => content.articleList,
};

/**
 * Falls back to the content's own id if the type isn't in the table or the part is null: for a
 * video category, `{ id: 'c1', video: null }` gives `c1`.
 */
const getSubentityId = (content: AppContent, type: DisplayedContentType) =>
  (getSubentity[type]?.(content) ?? content).id;
