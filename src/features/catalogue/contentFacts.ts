/*
 * Reads plain facts out of a content: its kind, name, picture, time, and the details of a program
 * or meal plan. The functions are pure: they see which item field is set, then take the fact from
 * that item or from the wrapper's own fields. The types don't enforce that exactly one item is
 * set, so with several set the order of the tests decides, and that order is not the same in each
 * function. The card builders call these functions together to fill one card.
 */
import { DisplayedContentType } from '~/core/schemaEnums';

export type Text = { id: string; localized: string };
type Picture = { url: string; appListUrl?: string | null; hasIntegratedText?: boolean };
type Named = { id: string; displayName: Text };

export type ProgramInformation = {
  id?: string;
  sessionsDuration?: Text | null;
  duration?: Text | null;
  bodyZones?: Text | null;
  intensity?: Text | null;
  macroObjectives?: Named[];
  requiredTools?: Named[];
};

export type MealPlanInformation = {
  id?: string;
  objective?: Text | null;
  duration?: Text | null;
  season?: Text | null;
};

/** A content as any query of the app selects it. It wraps one item, which tells its kind. */
export type CardContent = {
  /**
   * The wrapper's id, not that of the item inside. Most pages are opened with the item's id, the
   * player with this one.
   */
  id: string;
  displayName: Text;
  thumbnailUrl?: string | null;
  label?: Text | null;
  promotionalLabel?: Text | null;
  isDone?: boolean;
  isFavorite?: boolean;
  publicationDate?: string | null;
  video?: { id: string; durationInSeconds?: number | null; thumbnailImage?: Picture | null } | null;
  recipe?: {
    id: string;
    displayName: Text;
    thumbnail?: Picture | null;
    cookingTime?: number | null;
    preparationTime?: number | null;
  } | null;
  recipeList?: { id: string; displayName: Text; thumbnail: Picture } | null;
  articleList?: { id: string; name: Text } | null;
  program?: (ProgramInformation & { id: string; title: Text; image?: Picture | null }) | null;
  downloadableFileAsset?: { id: string; title: Text; mainImage: Picture } | null;
  mealPlan?: (MealPlanInformation & { id: string; title: Text; mainImage: Picture }) | null;
};

/**
 * The order is a precedence, since the first field that is set wins. Each name must also be a key
 * of CardContent, or the lookup by name below won't type-check.
 */
const itemTypes = [
  'articleList',
  'recipe',
  'recipeList',
  'program',
  'video',
  'downloadableFileAsset',
  'mealPlan',
] as const;

/** The kind of a card. */
export type ContentItemType = (typeof itemTypes)[number] | 'category';

/**
 * Null and absent items are skipped alike, and a content with no item at all gives undefined. It
 * can't return 'category', because a category is never wrapped in a content.
 */
export const getContentItemType = (content: CardContent): ContentItemType | undefined =>
  itemTypes.find(type => content[type]);

/**
 * Has an entry for every ContentItemType, so indexing with one can't miss. The key article is
 * extra: getContentItemType doesn't return it.
 */
export const DisplayedContentTypeToItemTypeMapper = {
  article: DisplayedContentType.Article,
  articleList: DisplayedContentType.ArticleList,
  category: DisplayedContentType.Category,
  downloadableFileAsset: DisplayedContentType.DownloadableFileAsset,
  program: DisplayedContentType.Program,
  recipe: DisplayedContentType.Recipe,
  recipeList: DisplayedContentType.RecipeList,
  video: DisplayedContentType.Video,
  mealPlan: DisplayedContentType.MealPlan,
} as const;

export function getContentDisplayName(content: CardContent | null | undefined) {
  if (!content) return undefined;
  const { displayName, video, recipe, articleList, program, recipeList, downloadableFileAsset, mealPlan } = content;
  // The video type here carries no title of its own, so the name comes from the wrapper.
  if (video) return displayName.localized;
  if (recipe) return recipe.displayName.localized;
  if (articleList) return articleList.name.localized;
  // An empty title counts as none because of the ||: with title '' and the wrapper named 'Own
  // name', the result is 'Own name'.
  if (program) return program.title?.localized || displayName.localized;
  // Undefined when no item is set; the wrapper's name is not used as a fallback here.
  return (recipeList?.displayName ?? downloadableFileAsset?.title ?? mealPlan?.title)?.localized;
}

/** Only recipes have a smaller picture for lists. */
export function getContentThumbnailUrl(
  content: CardContent | null | undefined,
  { shouldGetListUrl }: { shouldGetListUrl: boolean },
) {
  if (!content) return '';
  const { thumbnailUrl, program, video, articleList, recipeList, recipe, downloadableFileAsset, mealPlan } = content;
  // A program without an image falls through the tests below and ends as '', even if the wrapper
  // has a thumbnailUrl.
  if (program?.image) return program.image.url;
  if (video) return video.thumbnailImage?.url || thumbnailUrl || '';
  if (articleList) return thumbnailUrl ?? '';
  if (recipeList) return recipeList.thumbnail.url;
  // The list picture needs both the option and a non-empty appListUrl; otherwise the full one is
  // used. A recipe without a thumbnail goes on to the last line and gives ''.
  if (recipe?.thumbnail) return (shouldGetListUrl && recipe.thumbnail.appListUrl) || recipe.thumbnail.url;
  return (downloadableFileAsset ?? mealPlan)?.mainImage.url ?? '';
}

/**
 * Videos are already in seconds, recipes in minutes: cooking 10 and preparation 15 give (10 + 15)
 * * 60 = 1500. An unknown duration counts as 0, as does any other kind.
 */
export function getContentTimeInSeconds({ video, recipe }: CardContent) {
  if (video) return video.durationInSeconds ?? 0;
  return ((recipe?.cookingTime ?? 0) + (recipe?.preparationTime ?? 0)) * 60;
}

/** Whether the picture shows the title already. */
export function getHasIntegratedText({ program, recipeList, downloadableFileAsset, mealPlan }: CardContent) {
  // Recipes, videos and lists of articles are not looked at, so they end as false.
  const picture = program?.image ?? recipeList?.thumbnail ?? (downloadableFileAsset ?? mealPlan)?.mainImage;
  return picture?.hasIntegratedText ?? false;
}

/** Whether the kind may have its title painted over the picture. */
export const canEntityHaveCoverTitle = (itemType: ContentItemType | undefined) =>
  itemType === 'category' || itemType === 'recipeList' || itemType === 'program';

type Cover = { hasIntegratedText: boolean; itemType?: ContentItemType; title?: string };

/**
 * All three conditions must hold. A recipeList titled 'Soups' over a plain picture gives true; the
 * same title on a video gives false.
 */
export const shouldCoverShowTitle = ({ hasIntegratedText, itemType, title }: Cover) =>
  !hasIntegratedText && canEntityHaveCoverTitle(itemType) && Boolean(title);

export const getOptionalTag = ({ program, label }: CardContent) => (program ? label?.localized : undefined);

export function getProgramInformation({ program }: CardContent): ProgramInformation {
  // The empty object lets other kinds through: they get an object whose fields are all undefined,
  // not undefined itself. Callers must therefore test the kind or the fields, not whether the
  // object exists.
  const { id, sessionsDuration, duration, bodyZones, intensity, macroObjectives, requiredTools } = program ?? {};
  return { id, sessionsDuration, duration, bodyZones, intensity, macroObjectives, requiredTools };
}

export function getMealPlanInformation({ mealPlan }: CardContent): MealPlanInformation {
  const { id, objective, duration, season } = mealPlan ?? {};
  return { id, objective, duration, season };
}
