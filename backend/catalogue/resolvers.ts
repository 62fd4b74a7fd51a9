/*
 * Connects the root queries to the indexes built at load and works out the fields of a content
 * card on request. A card carries a kind and a key rather than the item itself. The item fields,
 * such as program or recipe, each compare the kind first and give null when it isn't theirs, so at
 * most one of them finds something. Texts, addresses and dates depend on the caller and are taken
 * from the request's context.
 */
import { settings, TRAINING_PERSONALIZED_SECTIONS_INDEX } from '../content/settings';
import type { ContentKind } from '../content/types';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { type Card, cards } from './cards';
import { mealPlanDays, mealPlans } from './mealPlans';
import { imageOf } from './pictures';
import { programs, sessions } from './programs';
import { isNew, publicationDateOf } from './publication';
import { articleLists, articles, files } from './reading';
import { findRecipe, recipeLists, recipes, storeSections } from './recipes';
import { videos } from './videos';

/** The content's item when it is of this kind. */
const itemOf =
  (kind: ContentKind, { find }: { find: (id: string) => unknown }) =>
  (card: Card) =>
    card.kind === kind ? find(card.key) : null;

/**
 * Built once and shared by the cards that are new.
 */
const NEW = translation('content-new', { en: 'New', fr: 'Nouveau' });

export const catalogueResolvers: Resolvers = {
  Query: {
    content: (_, { id }) => cards.find(id),
    video: (_, { id }) => videos.find(id),
    program: (_, { id }) => programs.find(id),
    session: (_, { id }) => sessions.find(id),
    article: (_, { id }) => articles.find(id),
    articleList: (_, { id }) => articleLists.find(id),
    downloadableFileAsset: (_, { id }) => files.find(id),
    // An unknown recipe is an error here, whereas the neighbouring queries pass on whatever find
    // gives them.
    recipeById: (_, { recipeId }) => findRecipe(recipeId),
    recipeListById: (_, { recipeListId }) => recipeLists.find(recipeListId),
    ingredientStoreSections: () => storeSections.all,
    mealPlan: (_, { id }) => mealPlans.find(id),
    mealPlanDay: (_, { id }) => mealPlanDays.find(id),
    settingByName: (_, { name }) => findSetting(name),
  },

  Content: {
    name: ({ displayName }: Card, _, { locale }) => displayName[locale],
    // The image only knows its path, so the public address of the server goes in front. The
    // language is passed along because some images have their title written into them.
    thumbnailUrl: ({ kind, key }: Card, _, { publicUrl, locale }) =>
      publicUrl + imageOf(kind, key).pathOf('url', locale),
    publicationDate: ({ publication }: Card, _, context) => publicationDateOf(publication, context),
    // A label set on the card wins. Otherwise a card that is new for this user gets "New", and the
    // others get null.
    promotionalLabel: ({ promotionalLabel, publication }: Card, _, context) =>
      promotionalLabel ?? (isNew(publication, context) ? NEW : null),
    program: itemOf('PROGRAM', programs),
    mealPlan: itemOf('MEAL_PLAN', mealPlans),
    video: itemOf('VIDEO', videos),
    recipe: itemOf('RECIPE', recipes),
    recipeList: itemOf('RECIPE_LIST', recipeLists),
    articleList: itemOf('ARTICLE_LIST', articleLists),
    downloadableFileAsset: itemOf('DOWNLOADABLE_FILE_ASSET', files),
  },
};

/**
 * Serves two sorts of settings under one query: a number, held in a constant, and images.
 */
function findSetting(name: string) {
  if (name === 'TRAINING_PERSONALIZED_SECTIONS_INDEX') {
    return { id: name, integerValue: TRAINING_PERSONALIZED_SECTIONS_INDEX };
  }
  // imageOf composes an image for whatever name it gets, so the name is checked against the
  // settings first. An unknown name gives an entry with a null image and no error.
  return { id: name, image: settings.some(({ key }) => key === name) ? imageOf('SETTING', name) : null };
}
