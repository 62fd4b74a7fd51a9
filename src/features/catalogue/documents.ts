/*
 * Declares what the catalogue asks of the server for contents and categories, and derives the
 * types of the answers from it. Each item with a longer selection has a fragment of its own, and
 * the content's fragment spreads them all. The category's fragment holds no contents; the page
 * query selects them beside it, and AppPageCategory joins both types. A fragment spread in a text
 * must also be listed in the array after it.
 */
import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { ProgramFullDescriptionFragment } from '~/features/programs/progressDocuments';
import { RecipeTagsFragment } from '~/features/recipes/documents';

/**
 * Not exported, as it is reached only through AppContentInCategory. The full description is spread
 * here so that a card can show a program's facts without a second request.
 */
const AppListProgramFragment = graphql(
  `fragment AppListProgramFragment on Program {
    id
    ...ProgramFullDescription
    title { id ...BaseTranslation }
    image { id ...BaseImage appListUrl appDetailUrl hasIntegratedText }
    portraitTeaserVideoId
  }`,
  [ProgramFullDescriptionFragment, BaseTranslationFragment, BaseImageFragment],
);

/**
 * The objective, duration and season are the three texts that getMealPlanInformation hands to the
 * card.
 */
const AppListMealPlanFragment = graphql(
  `fragment AppListMealPlanFragment on MealPlan {
    id
    title { id ...BaseTranslation }
    mainImage { id ...BaseImage appListUrl hasIntegratedText }
    objective { id ...BaseTranslation }
    duration { id ...BaseTranslation }
    season { id ...BaseTranslation }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

/**
 * The smaller appListUrl is what lists outside the home pages show. The two times that
 * getContentTimeInSeconds adds up are in minutes; restingTime is not part of that sum.
 */
export const AppListRecipeFragment = graphql(
  `fragment AppListRecipe on Recipe {
    id
    displayName { id ...BaseTranslation }
    thumbnail { id ...BaseImage appListUrl }
    preparationTime
    cookingTime
    restingTime
    defaultServings
    ...RecipeTags
  }`,
  [BaseTranslationFragment, BaseImageFragment, RecipeTagsFragment],
);

/**
 * The integrated text flag is selected on the main image only, since the extra images are not used
 * as covers by the card functions.
 */
export const DownloadableFileAssetFragment = graphql(
  `fragment DownloadableFileAsset on DownloadableFileAsset {
    id
    title { id ...BaseTranslation }
    description { id ...BaseTranslation }
    mainImage { id ...BaseImage hasIntegratedText }
    extraImages { id image { id ...BaseImage } }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

/** What every card and list of the catalogue reads of a content. */
export const AppContentInCategoryFragment = graphql(
  `fragment AppContentInCategory on Content {
    id
    thumbnailUrl
    label { id ...BaseTranslation }
    promotionalLabel { id ...BaseTranslation }
    displayName { id ...BaseTranslation }
    program { id ...AppListProgramFragment }
    mealPlan { id ...AppListMealPlanFragment }
    video { id title durationInSeconds intensityLevel thumbnailImage { id ...BaseImage } }
    recipeList {
      id
      displayName { id ...BaseTranslation }
      thumbnail { id ...BaseImage hasIntegratedText }
    }
    articleList { id name { id ...BaseTranslation } }
    recipe { id ...AppListRecipe }
    downloadableFileAsset { id ...DownloadableFileAsset }
    isDone
    isFavorite
    publicationDate
  }`,
  [
    BaseTranslationFragment,
    BaseImageFragment,
    AppListProgramFragment,
    AppListMealPlanFragment,
    AppListRecipeFragment,
    DownloadableFileAssetFragment,
  ],
);

/**
 * Values of this type are passed to functions that take a CardContent, so dropping a field that
 * CardContent requires from the fragment shows up as a type error there.
 */
export type AppContent = FragmentOf<typeof AppContentInCategoryFragment>;

/**
 * The child categories come with the squarish picture, which only Compact cards use, and with the
 * flag that keeps a title from being painted twice.
 */
export const AppCategoryFragment = graphql(
  `fragment AppCategory on Category {
    id
    displayName { id ...BaseTranslation }
    childrenCategories {
      id
      displayName { id ...BaseTranslation }
      promotionalLabel { id ...BaseTranslation }
      image { id ...BaseImage hasIntegratedText appSquarishUrl }
    }
    displayedContentType
    thumbnailTemplate
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

/** A category with its first contents, as the home pages and their rows show it. */
export type AppPageCategory = FragmentOf<typeof AppCategoryFragment> & { contents: AppContent[] };

/**
 * One limit and one offset apply to every category of the page, so this query can't move a single
 * category on to its next contents.
 */
export const APP_GET_PAGE_CATEGORIES = graphql(
  `query getAppPageCategories($page: Page!, $contentLimit: Float!, $contentOffset: Float!) {
    categoriesByPage(page: $page) {
      id
      ...AppCategory
      contents(limit: $contentLimit, offset: $contentOffset) { id ...AppContentInCategory }
    }
  }`,
  [AppCategoryFragment, AppContentInCategoryFragment],
);
