/*
 * Turns contents, child categories and lists of articles into one shape of card, so that the lists
 * can draw them alike. The category's displayed kind chooses the builder, and the builder copies
 * texts and picture and closes over the ids its page needs. Navigation happens only when onPress
 * is called, never while the cards are built. Ordinary contents leave the choice of page to
 * goToContent, while child categories and lists of articles push their own page.
 */
import { handleError } from '~/core/errors/handleError';
import { DisplayedContentType, ThumbnailTemplates } from '~/core/schemaEnums';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { push } from '~/navigation/navigate';
import {
  type CardContent,
  type ContentItemType,
  canEntityHaveCoverTitle,
  getContentDisplayName,
  getContentItemType,
  getContentThumbnailUrl,
  getContentTimeInSeconds,
  getHasIntegratedText,
  getMealPlanInformation,
  getOptionalTag,
  getProgramInformation,
  type MealPlanInformation,
  type ProgramInformation,
  type Text,
} from './contentFacts';
import { goToContent } from './goToContent';

/** The most that a row of a home page shows before its last tile leads to all of them. */
export const MAX_CONTENTS_TO_DISPLAY = 15;

/** What every card of the catalogue is drawn from: a content, a category or a list of articles. */
export type CategoryOrContentOrSessionInfo = {
  /**
   * The id of the content or child category, not of the item inside a content. Rows use it as the
   * React key, so it must be unique within a list.
   */
  id: string;
  title?: string;
  /** In seconds. */
  time?: number;
  isDone?: boolean;
  isFavorite?: boolean;
  /** Empty when there is none. */
  thumbnailUrl: string;
  onPress: () => void;
  itemType?: ContentItemType;
  /** The picture shows the title already. */
  hasIntegratedText: boolean;
  /** The kind may have its title painted over the picture. */
  canHaveCoverTitle: boolean;
  tag?: string;
  /**
   * Set by getContentInfo for every kind, with undefined fields unless the content is a program.
   * The same goes for the meal plan's facts, so itemType is the thing to test.
   */
  programInformation?: ProgramInformation;
  mealPlanInformation?: MealPlanInformation;
  promotionalLabel?: Text | null;
  thumbnailTemplate?: ThumbnailTemplates;
  publicationDate?: string | null;
};

type ContentInfoOptions = {
  content: CardContent;
  pageContext: NavigationTabRef;
  categoryId?: string;
  /**
   * Asks for the full picture instead of the smaller one for lists, which makes a difference for
   * recipes only.
   */
  isHomepage?: boolean;
  /**
   * Wins over the template chosen for search results.
   */
  thumbnailTemplate?: ThumbnailTemplates | null;
  isSearchResultContent?: boolean;
};

/** Other kinds have cards of their own among search results. */
const searchResultTemplates: { [Type in ContentItemType]?: ThumbnailTemplates } = {
  program: ThumbnailTemplates.BigImage,
  video: ThumbnailTemplates.SmallImage,
};

export function getContentInfo({
  content,
  pageContext,
  categoryId,
  isHomepage = false,
  thumbnailTemplate,
  isSearchResultContent = false,
}: ContentInfoOptions): CategoryOrContentOrSessionInfo {
  const itemType = getContentItemType(content);
  // Stays undefined outside a search, for a content without an item, and for kinds that the table
  // doesn't hold, such as a recipe.
  const searchTemplate = isSearchResultContent && itemType ? searchResultTemplates[itemType] : undefined;
  return {
    id: content.id,
    title: getContentDisplayName(content),
    time: getContentTimeInSeconds(content),
    isDone: content.isDone,
    isFavorite: content.isFavorite,
    thumbnailUrl: getContentThumbnailUrl(content, { shouldGetListUrl: !isHomepage }),
    // The whole content is kept in the closure, because the destination is worked out from its
    // item at the time of the press.
    onPress: () => goToContent({ content, categoryId, pageContext }),
    itemType,
    hasIntegratedText: getHasIntegratedText(content),
    canHaveCoverTitle: canEntityHaveCoverTitle(itemType),
    tag: getOptionalTag(content),
    programInformation: getProgramInformation(content),
    mealPlanInformation: getMealPlanInformation(content),
    promotionalLabel: content.promotionalLabel,
    thumbnailTemplate: thumbnailTemplate ?? searchTemplate,
    publicationDate: content.publicationDate,
  };
}

type ChildCategory = {
  id: string;
  displayName: Text;
  promotionalLabel?: Text | null;
  image?: {
    url: string;
    appListUrl?: string | null;
    appSquarishUrl?: string | null;
    hasIntegratedText: boolean;
  } | null;
};

/**
 * Big cards take the full picture. Compact ones try the squarish, then the list, then the full
 * address; other templates start at the list address. Without an image the result is '', as
 * CategoryOrContentOrSessionInfo requires.
 */
function getCategoryPicture({ image }: ChildCategory, template: ThumbnailTemplates) {
  if (!image) return '';
  if (template === ThumbnailTemplates.BigImage) return image.url;
  // May be false, null, undefined or '' as well as an address. The || in the next line passes over
  // all of these, where ?? would stop at false or ''.
  const squarish = template === ThumbnailTemplates.Compact && image.appSquarishUrl;
  return squarish || image.appListUrl || image.url;
}

function getCategoryInfo(
  child: ChildCategory,
  thumbnailTemplate: ThumbnailTemplates,
  pageContext: NavigationTabRef,
): CategoryOrContentOrSessionInfo {
  const { id, displayName, promotionalLabel, image } = child;
  return {
    id,
    title: displayName.localized,
    thumbnailUrl: getCategoryPicture(child, thumbnailTemplate),
    // Opens the child itself, so the categoryId is the child's own and not that of the category it
    // is listed in.
    onPress: () => push('Category', { pageContext, categoryId: id, categoryName: displayName.localized }),
    itemType: 'category',
    hasIntegratedText: image?.hasIntegratedText ?? false,
    canHaveCoverTitle: true,
    promotionalLabel,
    thumbnailTemplate,
    publicationDate: null,
  };
}

function getArticleListInfo(
  content: CardContent,
  thumbnailTemplate: ThumbnailTemplates,
  pageContext: NavigationTabRef,
  categoryId?: string,
): CategoryOrContentOrSessionInfo {
  // The card is titled with the wrapper's displayName, whereas getContentDisplayName would take
  // the name of the list inside.
  const { id, displayName, thumbnailUrl, articleList, promotionalLabel, publicationDate } = content;

  // The check waits for the press, so a content without a list still gets its card. Pressing it
  // then reports an error and opens nothing.
  function open() {
    if (articleList) {
      // A null picture becomes undefined, so the page's parameter is either an address or absent.
      push('ArticleList', { pageContext, id: articleList.id, thumbnailUrl: thumbnailUrl ?? undefined, categoryId });
    } else {
      const error = new Error(`Empty article list in content ${id}`);
      handleError({ record: { error, context: 'Opening an article list' } });
    }
  }

  return {
    id,
    title: displayName.localized,
    thumbnailUrl: thumbnailUrl ?? '',
    onPress: open,
    itemType: 'articleList',
    hasIntegratedText: getHasIntegratedText(content),
    canHaveCoverTitle: false,
    promotionalLabel,
    thumbnailTemplate,
    publicationDate,
  };
}

/** A category as the server answers it, with some of its contents. */
export type CategoryBlock = {
  /**
   * Decides which of the two lists below is read: childrenCategories for Category, contents for
   * every other kind. The other list is ignored even if it is filled.
   */
  displayedContentType: DisplayedContentType;
  thumbnailTemplate?: ThumbnailTemplates | null;
  contents: CardContent[];
  childrenCategories: ChildCategory[];
};

/**
 * Here categoryId is the category whose cards are built. It is handed on to the pages of contents
 * and lists of articles, but not used for child categories.
 */
type BlockOptions = { pageContext: NavigationTabRef; isHomepage?: boolean; categoryId?: string };

/** The cards of a category, in the server's order: its categories, its lists of articles or its contents. */
export function getCategoryOrContentOrSessionInfos(
  { displayedContentType, thumbnailTemplate, contents, childrenCategories }: CategoryBlock,
  { pageContext, isHomepage, categoryId }: BlockOptions,
) {
  // Only child categories and lists of articles get this default. Other contents receive the raw
  // value below, so their thumbnailTemplate is undefined when the server gives none.
  const template = thumbnailTemplate ?? ThumbnailTemplates.SmallImage;
  if (displayedContentType === DisplayedContentType.Category) {
    return childrenCategories.map(child => getCategoryInfo(child, template, pageContext));
  }
  if (displayedContentType === DisplayedContentType.ArticleList) {
    return contents.map(content => getArticleListInfo(content, template, pageContext, categoryId));
  }
  return contents.map(content => getContentInfo({ content, pageContext, categoryId, isHomepage, thumbnailTemplate }));
}
