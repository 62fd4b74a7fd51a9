/*
 * Defines the GraphQL fragments and queries behind an open recipe. The fragments build on each
 * other: tags go into the base recipe, that and the ingredients into the full recipe, and that
 * with its pictures and preparation video into what the page query asks for. The component types
 * are derived from the same fragments, so query and types change together. A fragment spread in a
 * text must also be listed in the array after it.
 */
import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { CategoryNameFragment } from '~/features/catalogue/presentation/documents';
import { BaseVideoFragment, BaseVideoRenditionFragment } from '~/features/video/documents';

/**
 * `isOption` belongs to the link between recipe and tag, not to the tag, so the same tag can be an
 * option for one recipe and a plain fact for another. The option's own name comes from
 * `recipeTagInfo`.
 */
export const RecipeTagsFragment = graphql(
  `fragment RecipeTags on Recipe {
    id
    recipeTags {
      id
      tag {
        id
        displayName { id ...BaseTranslation }
        recipeTagInfo { id optionDisplayName { id ...BaseTranslation } }
      }
      isOption
    }
  }`,
  [BaseTranslationFragment],
);

/** An ingredient with what one recipe needs of it. */
export const BaseRecipeIngredientFragment = graphql(
  `fragment BaseRecipeIngredient on RecipeIngredient {
    id
    ingredient {
      id
      displayName { id ...BaseTranslation }
      unit
      storeSection { id ref displayName { id ...BaseTranslation } }
    }
    doesQuantityDependOnServings
    isOptional
    quantityForDefaultServings
    displayName { id ...BaseTranslation }
  }`,
  [BaseTranslationFragment],
);

/**
 * Taken from the fragment, so a field removed there becomes a type error wherever it is still
 * read.
 */
export type RecipeIngredient = FragmentOf<typeof BaseRecipeIngredientFragment>;

/**
 * The renditions depend on a variable that this fragment cannot declare itself. Any query that
 * includes it, even through other fragments, must declare `$FEATURE_FLAG_SWITCH_VIDEO_QUALITY`, or
 * the server rejects it.
 */
const BaseRecipeFragment = graphql(
  `fragment BaseRecipe on Recipe {
    id
    displayName { id ...BaseTranslation }
    description { id ...BaseTranslation }
    htmlDescription { id ...BaseTranslation }
    instructionSteps {
      id
      title { id ...BaseTranslation }
      description { id ...BaseTranslation }
    }
    presentationVideo {
      id
      mediaId
      fileUrl
      renditions @include(if: $FEATURE_FLAG_SWITCH_VIDEO_QUALITY) { id ...BaseVideoRendition }
      thumbnailImage { id ...BaseImage }
    }
    preparationTime
    cookingTime
    restingTime
    portionMass
    portionName { id ...BaseTranslation }
    calories
    protein
    carbohydrate
    fat
    ...RecipeTags
  }`,
  [BaseTranslationFragment, BaseImageFragment, BaseVideoRenditionFragment, RecipeTagsFragment],
);

/**
 * `defaultServings` is needed next to the ingredients, as their quantities are stated for that
 * number and scaled from it.
 */
export const FullRecipeFragment = graphql(
  `fragment FullRecipe on Recipe {
    id
    ...BaseRecipe
    ingredientsGroups {
      id
      displayName { id ...BaseTranslation }
      recipeIngredients { id ...BaseRecipeIngredient }
    }
    recipeUtensils {
      id
      displayName { id ...BaseTranslation }
      utensil { id displayName { id ...BaseTranslation } }
    }
    defaultServings
    servingType
    ingredientsAdditionalText { id ...BaseTranslation }
    content { id isFavorite publicationDate }
  }`,
  [BaseRecipeFragment, BaseRecipeIngredientFragment, BaseTranslationFragment],
);

/** A recipe as its page and the cooking mode show it. */
const AppRecipeFragment = graphql(
  `fragment AppRecipe on Recipe {
    id
    ...FullRecipe
    thumbnail { id ...BaseImage appDetailUrl }
    preparationVideo { id ...BaseVideo }
  }`,
  [FullRecipeFragment, BaseImageFragment, BaseVideoFragment],
);

export type AppRecipe = FragmentOf<typeof AppRecipeFragment>;

/**
 * Both variables are required: the flag is passed on to the video renditions deep inside the
 * fragments.
 */
export const GET_RECIPE_WITH_NEW_INGREDIENTS_BY_ID = graphql(
  `query appRecipeWithNewIngredientsById($id: String!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!) {
    recipeById(recipeId: $id) { id ...AppRecipe }
  }`,
  [AppRecipeFragment],
);

/**
 * Kept apart from the recipe, so it can be skipped when no category is known.
 */
export const GET_RECIPE_CATEGORY_BY_ID = graphql(
  `query appRecipeCategory($categoryId: ID!) {
    category(input: { id: $categoryId }) { id ...CategoryName }
  }`,
  [CategoryNameFragment],
);
