import type { Category as AuthoredCategory } from '../content/types';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { page } from '../paging';
import { categories as authoredCategories, pageCategories } from './authored';
import { byKey } from './byKey';
import { type Card, cardOf } from './cards';
import { imageOf } from './pictures';
import { coaches, videos } from './videos';

function buildCategory(category: AuthoredCategory) {
  const id = category.key;
  const image = imageOf('CATEGORY', id);
  return {
    id,
    displayName: translation(`category-${id}`, category.displayName),
    description: translation(`category-${id}-description`, category.description),
    promotionalLabel: translation(`category-${id}-promotion`, category.promotionalLabel),
    image,
    presentationImage: image,
    presentationVideo: category.presentationVideo === undefined ? undefined : videos.get(category.presentationVideo),
    displayedContentType: category.kind,
    thumbnailTemplate: category.template,
    childrenIds: category.kind === 'CATEGORY' ? category.children : [],
    contents: category.kind === 'CATEGORY' ? [] : category.contents.map(key => cardOf(category.kind, key)),
  };
}

/** Everything that one coach teaches, reached from the coach's portrait. */
function buildCoachCategory({ id, name, title, mainCategoryId }: ReturnType<typeof coaches.get>) {
  const taught = videos.all.filter(video => video.coaches.some(coach => coach.id === id));
  return {
    id: mainCategoryId,
    displayName: translation(mainCategoryId, { en: name, fr: name }),
    description: title,
    displayedContentType: 'VIDEO',
    thumbnailTemplate: 'BIG_IMAGE',
    childrenIds: [],
    contents: taught.map(({ content }) => content),
  };
}

export const categories = byKey('category', [
  ...authoredCategories.map(buildCategory),
  ...coaches.all.map(buildCoachCategory),
]);

/** Everything that a page shows, opened categories included. */
function listContents(categoryIds: string[]): Card[] {
  return categoryIds
    .map(categories.get)
    .flatMap(category => [...category.contents, ...listContents(category.childrenIds)]);
}

const contentsByPage = {
  TRAINING: [...new Set(listContents(pageCategories.TRAINING))],
  NUTRITION: [...new Set(listContents(pageCategories.NUTRITION))],
};

export const categoryResolvers: Resolvers = {
  Query: {
    category: (_, { input }) => categories.find(input.id),
    categoriesByPage: (_, { page: name }) => pageCategories[name].map(categories.get),
    contentsByModuleWithCount(_, { moduleName, ...paging }) {
      const contents = contentsByPage[moduleName === 'KALSA' ? 'NUTRITION' : 'TRAINING'];
      return { count: contents.length, results: page(contents, paging) };
    },
  },
  Category: {
    childrenCategories: ({ childrenIds }: { childrenIds: string[] }) => childrenIds.map(categories.get),
    contents: ({ contents }: { contents: Card[] }, paging) => page(contents, paging),
  },
};
