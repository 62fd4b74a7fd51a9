import { type DisplayedContentType, ThumbnailTemplates } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import type { CardContent } from '~/features/catalogue/contentFacts';
import type { RowCategory } from '~/features/catalogue/home/openCategory';

const id = 'favoriteContentsAsCategory';

/** The user's favourites as a row among the server's. What was cooked before isn't marked there. */
export const formatFavoriteRecipeContentsToCategory = (
  contents: CardContent[] = [],
  displayedContentType: DisplayedContentType,
): RowCategory => ({
  id,
  displayName: { id, localized: i18n._('My favorite recipes') },
  childrenCategories: [],
  displayedContentType,
  thumbnailTemplate: ThumbnailTemplates.SmallImage,
  contents: contents.map(content => ({ ...content, isDone: false })),
});
