/*
 * Assembles the kitchen's catalogue at load, from the bottom up: store sections, then ingredients
 * and utensils, then recipes, then recipe lists. Each stage looks up the objects of the earlier
 * ones, so the order of the constants matters. Groups, ingredients and steps have no keys and get
 * ids from their position. The built recipe is complete even before its publication; the resolvers
 * hold some of its fields back on each request. Code that reads the recipes index directly
 * therefore sees everything.
 */
import { ingredients as authoredIngredients, storeSections as authoredSections } from '../content/kitchen/ingredients';
import { recipeLists as authoredLists } from '../content/kitchen/recipeLists';
import { recipes as authoredRecipes } from '../content/kitchen/recipes/recipes';
import { utensils as authoredUtensils } from '../content/kitchen/utensils';
import type { Recipe as AuthoredRecipe, RecipeIngredient } from '../content/types';
import { ApiError } from '../graphql/ApiError';
import type { Context } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { byKey } from './byKey';
import { cardOf } from './cards';
import type { Image } from './images';
import { imageOf } from './pictures';
import { isPublished } from './publication';
import { tags } from './tags';
import { videos } from './videos';

export const storeSections = byKey(
  'store section',
  authoredSections.map(({ key, ref, displayName }) => ({
    id: key,
    ref,
    displayName: translation(`store-section-${key}`, displayName),
  })),
);

/**
 * The section is resolved here, once, so ingredients of the same section lead to the same entry of
 * storeSections.
 */
const ingredients = byKey(
  'ingredient',
  authoredIngredients.map(({ key, displayName, unit, section }) => ({
    id: key,
    displayName: translation(`ingredient-${key}`, displayName),
    unit,
    storeSection: storeSections.get(section),
  })),
);

const utensils = byKey(
  'utensil',
  authoredUtensils.map(({ key, displayName }) => ({
    id: key,
    displayName: translation(`utensil-${key}`, displayName),
  })),
);

/**
 * The third element of the tuple is optional, and its empty default lets the reads below go
 * without checks. The flag is turned round: an ingredient marked isFixed keeps its quantity
 * whatever the servings, and one without the mark scales with them.
 */
function buildIngredient(id: string, [key, quantity, more = {}]: RecipeIngredient) {
  return {
    id,
    ingredient: ingredients.get(key),
    displayName: translation(id, more.displayName),
    quantityForDefaultServings: quantity,
    isOptional: more.isOptional ?? false,
    doesQuantityDependOnServings: !more.isFixed,
  };
}

/** The page of a recipe with a film shows the picture in the film's frame. */
function thumbnailOf({ key, preparationVideo }: AuthoredRecipe): Image {
  // For a recipe with a film, only the "appDetailUrl" size is swapped for "upright". Other sizes
  // pass through, and so do the image's other properties. The new pathOf calls the one of the
  // original image, which therefore has to stay unchanged.
  const image = imageOf('RECIPE', key);
  if (!preparationVideo) return image;
  return { ...image, pathOf: (size, locale) => image.pathOf(size === 'appDetailUrl' ? 'upright' : size, locale) };
}

function buildRecipe(recipe: AuthoredRecipe) {
  // The empty default matters twice below: the option tags are appended to the ordinary ones, and
  // then searched to mark which tags are options. A recipe without any gets isOption false
  // throughout.
  const { key: id, optionTags = [] } = recipe;
  return {
    id,
    displayName: translation(`recipe-${id}`, recipe.displayName),
    description: translation(`recipe-${id}-description`, recipe.description),
    htmlDescription: translation(`recipe-${id}-html-description`, recipe.htmlDescription),
    thumbnail: thumbnailOf(recipe),
    preparationVideo: recipe.preparationVideo && videos.get(`preparation-${id}`),
    preparationTime: recipe.preparationTime,
    cookingTime: recipe.cookingTime,
    restingTime: recipe.restingTime,
    defaultServings: recipe.servings,
    servingType: recipe.servingType,
    portionMass: recipe.portionMass,
    portionName: translation(`recipe-${id}-portion`, recipe.portionName),
    ...recipe.nutrition,
    ingredientsGroups: recipe.ingredients.map(({ name, items }, groupIndex) => {
      // The group's id is also the start of its ingredients' ids: in the second group of
      // "shakshuka" the third ingredient is "shakshuka-ingredients-2-3". Reordering the authored
      // lists changes these ids.
      const groupId = `${id}-ingredients-${groupIndex + 1}`;
      return {
        id: groupId,
        displayName: translation(groupId, name),
        recipeIngredients: items.map((item, index) => buildIngredient(`${groupId}-${index + 1}`, item)),
      };
    }),
    ingredientsAdditionalText: translation(`recipe-${id}-remark`, recipe.remark),
    recipeUtensils: recipe.utensils.map(key => ({
      id: `${id}-${key}`,
      displayName: translation(`${id}-${key}`, recipe.utensilNames?.[key]),
      utensil: utensils.get(key),
    })),
    instructionSteps: recipe.steps.map(({ title, description }, index) => {
      // Title and description are two texts of one step, so each adds its own suffix to the step's
      // id to keep their translations apart.
      const stepId = `${id}-step-${index + 1}`;
      return {
        id: stepId,
        title: translation(`${stepId}-title`, title),
        description: translation(`${stepId}-description`, description),
      };
    }),
    recipeTags: [...recipe.tags, ...optionTags].map(key => ({
      id: `${id}-${key}`,
      tag: tags.get(key),
      isOption: optionTags.includes(key),
    })),
    content: cardOf('RECIPE', id),
  };
}

/**
 * Built after ingredients and utensils, whose indexes buildRecipe reads straight away.
 */
export const recipes = byKey('recipe', authoredRecipes.map(buildRecipe));

type BuiltRecipe = ReturnType<typeof buildRecipe>;

const whenPublished =
  <Field extends keyof BuiltRecipe, Before>(field: Field, before: Before) =>
  (recipe: BuiltRecipe, _: unknown, context: Context) =>
    isPublished(recipe.content.publication, context) ? recipe[field] : before;

/** What to buy and how to cook it is told when a recipe is published. */
export const recipeResolvers: Resolvers = {
  Recipe: {
    description: whenPublished('description', null),
    htmlDescription: whenPublished('htmlDescription', null),
    defaultServings: whenPublished('defaultServings', 0),
    ingredientsGroups: whenPublished('ingredientsGroups', []),
    ingredientsAdditionalText: whenPublished('ingredientsAdditionalText', null),
    recipeUtensils: whenPublished('recipeUtensils', []),
    instructionSteps: whenPublished('instructionSteps', []),
  },
};

/**
 * Turns an unknown id into an API error, so callers get a recipe and needn't check for a missing
 * one.
 */
export function findRecipe(id: string) {
  const recipe = recipes.find(id);
  if (!recipe) throw new ApiError('ENTITY_NOT_FOUND');
  return recipe;
}

/**
 * The recipes are the very objects of the index, so a recipe reached through a list goes through
 * the same resolvers and holds the same fields back.
 */
export const recipeLists = byKey(
  'recipe list',
  authoredLists.map(list => ({
    id: list.key,
    displayName: translation(`recipe-list-${list.key}`, list.displayName),
    description: translation(`recipe-list-${list.key}-description`, list.description),
    thumbnail: imageOf('RECIPE_LIST', list.key),
    recipes: list.recipes.map(recipes.get),
  })),
);
