/*
 * Chooses the screen behind a pressed category row and navigates there, handing on the tab it was
 * pressed in. Ordinary rows go through a test on their content type and contents, ending at the
 * category page or straight at one article list. Favourites rows go through a small map from
 * content type to favourite type. Where no screen can be chosen, both paths report an error and
 * leave the user where they are.
 */
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { DisplayedContentType } from '~/core/schemaEnums';
import { FavoriteContentType } from '~/features/favorites/FavoriteContentType';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { Text } from '../contentFacts';
import type { CategoryBlock } from '../contentInfo';

export type RowCategory = CategoryBlock & { id: string; displayName: Text };

/** Opens all of a category. A single list of articles opens at once. */
export function openCategory(category: RowCategory, pageContext: NavigationTabRef) {
  const { id: categoryId, displayName, displayedContentType, contents } = category;
  const [content] = contents;
  // Another content type, no contents, or more than one content each lead to the category page. So
  // an article category with two lists opens the page, and with exactly one it falls through to
  // the branches below.
  if (displayedContentType !== DisplayedContentType.ArticleList || !content || contents.length > 1) {
    navigate('Category', { pageContext, categoryId, categoryName: displayName.localized });
  } else if (content.articleList) {
    const thumbnailUrl = content.thumbnailUrl ?? undefined;
    navigate('ArticleList', { pageContext, id: content.articleList.id, thumbnailUrl, categoryId });
  } else {
    const error = new Error(`No article list for content with article list type in content ${content.id}`);
    handleError({ record: { error, context: 'Category' } });
  }
}

/**
 * Partial on purpose: a type without an entry gives undefined, which `openFavorites` records as an
 * error instead of navigating.
 */
const favoriteTypes: { [Type in DisplayedContentType]?: FavoriteContentType } = {
  [DisplayedContentType.Recipe]: FavoriteContentType.Recipe,
  [DisplayedContentType.Video]: FavoriteContentType.Video,
};

/** The same for a row that holds the user's favourites. */
export function openFavorites({ displayedContentType }: RowCategory, pageContext: NavigationTabRef) {
  const contentType = favoriteTypes[displayedContentType];
  if (contentType) return navigate('MyFavorites', { contentType, pageContext });
  const message = `Cannot navigate to 'MyFavorites' while category.displayedContentType === ${displayedContentType}`;
  errorReporting.recordError(new Error(message), { context: 'Category' });
}
