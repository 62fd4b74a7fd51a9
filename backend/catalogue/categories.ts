/*
 * Builds the categories of the catalogue, the authored ones and one for each coach, and answers
 * the queries that list them and their contents. Building happens once, at loading, and resolves
 * keys to cards, so a wrong content key stops the start. Sorting waits for the request, because it
 * depends on the user and the time. Pages pick their categories by audience, then `arrange` orders
 * the cards and `page` cuts them.
 */
import type { Category as AuthoredCategory } from '../content/types';
import type { Context } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import type { Page } from '../graphql/schemaTypes';
import { translation } from '../graphql/translation';
import { page } from '../paging';
import { arrange, isRegular } from './arrange';
import { categories as authoredCategories, pageCategories } from './authored';
import { byKey } from './byKey';
import { type Card, cardOf } from './cards';
import type { MealPlan } from './mealPlans';
import { imageOf } from './pictures';
import { coaches, videos } from './videos';

/**
 * A category holds either other categories or cards, never both: depending on `kind`,
 * `childrenIds` or `contents` stays empty. Children are kept as ids because they may not be built
 * yet.
 */
function buildCategory(category: AuthoredCategory) {
  const id = category.key;
  const image = imageOf('CATEGORY', id);
  return {
    id,
    displayName: translation(`category-${id}`, category.displayName),
    description: translation(`category-${id}-description`, category.description),
    promotionalLabel: translation(`category-${id}-promotion`, category.promotionalLabel),
    image,
    // The others begin with their search bar.
    presentationImage: category.description && image,
    presentationVideo: category.presentationVideo === undefined ? undefined : videos.get(category.presentationVideo),
    displayedContentType: category.kind,
    thumbnailTemplate: category.template,
    audience: category.audience,
    childrenIds: category.kind === 'CATEGORY' ? category.children : [],
    arrangement: category.kind === 'CATEGORY' ? undefined : category.arrangement,
    contents: category.kind === 'CATEGORY' ? [] : category.contents.map(key => cardOf(category.kind, key)),
  };
}

/** Everything that one coach teaches, reached from the coach's portrait. */
function buildCoachCategory({ id, name, title, mainCategoryId }: ReturnType<typeof coaches.get>) {
  // Presentation videos are left out. A video with two coaches appears under both.
  const taught = videos.all.filter(video => !video.isPresentation && video.coaches.some(coach => coach.id === id));
  return {
    id: mainCategoryId,
    displayName: translation(mainCategoryId, { en: name, fr: name }),
    description: title,
    displayedContentType: 'VIDEO',
    thumbnailTemplate: 'SMALL_IMAGE',
    audience: undefined,
    childrenIds: [],
    arrangement: 'POPULAR' as const,
    contents: taught.flatMap(({ content }) => content ?? []),
  };
}

/**
 * Coach categories share the keys of the authored ones, so a `mainCategoryId` equal to an authored
 * key throws at loading.
 */
export const categories = byKey('category', [
  ...authoredCategories.map(buildCategory),
  ...coaches.all.map(buildCoachCategory),
]);

export type Category = (typeof categories.all)[number];

/** What a category holds, that of the categories in it included, as the caller finds it. */
export function listContents({ contents, arrangement, childrenIds }: Category, caller: Context): Card[] {
  // Goes down through all levels, so categories must not contain each other in a circle, or this
  // would never end.
  const nested = childrenIds.flatMap(id => listContents(categories.get(id), caller));
  // A card found again further down keeps its first place. This works by identity, as cards are
  // shared objects.
  return [...new Set([...arrange(contents, arrangement, caller), ...nested])];
}

function listPage(page: Page, { user }: Context) {
  const audience = isRegular(user) ? 'REGULAR' : 'NEW';
  // A category without an audience takes on that of the caller and so is shown to everybody.
  // Visitors who aren't signed in count as new.
  return pageCategories[page].map(categories.get).filter(category => (category.audience ?? audience) === audience);
}

export const categoryResolvers: Resolvers = {
  Query: {
    // The id comes from outside, so an unknown one gives undefined here, where `get` would throw.
    category: (_, { input }) => categories.find(input.id),
    categoriesByPage: (_, { page: name }, context) => listPage(name, context),
    contentsByModuleWithCount(_, { moduleName, ...paging }, context) {
      const shown = listPage(moduleName === 'KALSA' ? 'NUTRITION' : 'TRAINING', context);
      // Categories of one page may share cards, so duplicates are removed once more across them.
      // The count is taken before paging and covers the whole list.
      const contents = [...new Set(shown.flatMap(category => listContents(category, context)))];
      return { count: contents.length, results: page(contents, paging) };
    },
  },
  Category: {
    childrenCategories: ({ childrenIds }: Category) => childrenIds.map(categories.get),
    contents: ({ contents, arrangement }: Category, paging, context) =>
      page(arrange(contents, arrangement, context), paging),
  },
  MealPlan: {
    additionalContentsCategory: ({ additionalCategory }: MealPlan) =>
      additionalCategory === undefined ? null : categories.get(additionalCategory),
  },
};
