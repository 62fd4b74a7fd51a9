/*
 * Builds the articles, their lists and the downloadable files once, at load, each in an index by
 * key. Lists hold the built articles themselves, so the articles have to come first. Files take
 * two routes: the index serves their description, while documentOf goes back to the authored file
 * for the content of the PDF in one language. The resolver's address ends in the same key and
 * language that documentOf takes apart, so the two must agree.
 */
import { mealPlans } from '../content/kitchen/mealPlans';
import { articles as authoredArticles, articleLists as authoredLists } from '../content/training/articles';
import { files as authoredFiles } from '../content/training/files';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { byKey } from './byKey';
import { cardOf } from './cards';
import { filePageImage } from './images';
import { imageOf, titledImageOf } from './pictures';

export const articles = byKey(
  'article',
  authoredArticles.map(({ key, title, subtitle, body }) => ({
    id: key,
    title: translation(`article-${key}-title`, title),
    subtitle: translation(`article-${key}-subtitle`, subtitle),
    body: translation(`article-${key}-body`, body),
    presentationImage: imageOf('ARTICLE', key),
  })),
);

/**
 * An unbound get is handed to map, so it has to work without its object. The articles keep the
 * order in which the list names them.
 */
export const articleLists = byKey(
  'article list',
  authoredLists.map(list => ({
    id: list.key,
    name: translation(`article-list-${list.key}`, list.name),
    articles: list.articles.map(articles.get),
  })),
);

/**
 * The link is authored on the meal plan, so it's searched from the other end. The first plan that
 * names the file wins, and a file without a plan gets undefined.
 */
function mealPlanWith(fileKey: string) {
  const mealPlan = mealPlans.find(({ file }) => file === fileKey);
  return mealPlan && cardOf('MEAL_PLAN', mealPlan.key);
}

export const files = byKey(
  'file',
  authoredFiles.map(({ key, title, description, pages }) => ({
    id: key,
    title: translation(`file-${key}-title`, title),
    description: translation(`file-${key}-description`, description),
    mainImage: titledImageOf('DOWNLOADABLE_FILE_ASSET', key),
    extraImages: pages.map((_, index) => {
      // Pages are numbered from 1, so index 0 asks for page 1. The image's own id also identifies
      // the entry.
      const image = filePageImage(key, index + 1);
      return { id: image.id, image };
    }),
    mealPlanComplementaryContent: mealPlanWith(key),
  })),
);

/** What to print into the PDF with this name: a file's key and a language. */
export function documentOf(name: string) {
  // Only the last suffix is the language: "shopping-list-en" gives "shopping-list" and "en". A
  // name without one leaves the key undefined, and then no file is found.
  const [, key, locale] = /^(.+)-(en|fr)$/.exec(name) ?? [];
  const file = authoredFiles.find(candidate => candidate.key === key);
  if (!file || (locale !== 'en' && locale !== 'fr')) return undefined;
  return { title: file.title[locale], picture: file.picture, pages: file.pages.map(page => page[locale]) };
}

export const readingResolvers: Resolvers = {
  DownloadableFileAsset: {
    // Made per request, because the address is signed and its language is the caller's.
    downloadUrl: ({ id }: { id: string }, _, { locale, signedAddress }) =>
      signedAddress(`/media/file/${id}-${locale}.pdf`),
  },
};
