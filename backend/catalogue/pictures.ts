/*
 * Names pictures and finds them again by name. At load, the pictures of the illustrated items go
 * into one map under names such as "PROGRAM-boxing-camp", with their extra pictures under the same
 * name plus a number. pictureOf reads that map when something has to be drawn, while the image
 * functions at the end only compose the same names and check nothing. The two sides meet in the
 * format of the name alone, so a change to it must be made on both.
 */
import { defaultSlides, slidesByMarketingVariant } from '../content/onboarding/slides';
import { settings } from '../content/settings';
import { articles } from '../content/training/articles';
import type { Picture } from '../content/types';
import type { DrawnPicture } from '../media/drawing/subject';
import { categories, itemsByKind } from './authored';
import { composedImage, titledImage } from './images';

type Illustrated = { key: string; picture: Picture; extraPictures?: Picture[] };

/**
 * The property names become the prefixes of the picture names. Using satisfies checks that entries
 * have a key and a picture, yet keeps the exact property names, from which Kind is derived.
 */
const illustratedByKind = {
  ...itemsByKind,
  ARTICLE: articles,
  CATEGORY: categories,
  SETTING: settings,
  SLIDE: [...defaultSlides, ...Object.values(slidesByMarketingVariant).flat()],
} satisfies Record<string, Illustrated[]>;

type Kind = keyof typeof illustratedByKind;

const pictures = new Map<string, Picture>();
for (const [kind, entries] of Object.entries<Illustrated[]>(illustratedByKind)) {
  for (const { key, picture, extraPictures = [] } of entries) {
    pictures.set(`${kind}-${key}`, picture);
    // Numbers start at 1, as in extraImagesOf: the second extra picture of "RECIPE-shakshuka" is
    // "RECIPE-shakshuka-extra-2".
    for (const [index, extra] of extraPictures.entries()) pictures.set(`${kind}-${key}-extra-${index + 1}`, extra);
  }
}

/** Cards of these kinds have no other place for their name. */
const titles = new Map(
  [
    ...itemsByKind.PROGRAM.map(({ key, title }) => ({ id: `PROGRAM-${key}`, title })),
    ...itemsByKind.MEAL_PLAN.map(({ key, title }) => ({ id: `MEAL_PLAN-${key}`, title })),
    ...itemsByKind.DOWNLOADABLE_FILE_ASSET.map(({ key, title }) => ({ id: `DOWNLOADABLE_FILE_ASSET-${key}`, title })),
  ].map(({ id, title }) => [id, title]),
);

/** What to draw under this name: an image's id, followed by a language when its title is written into it. */
export function pictureOf(name: string): DrawnPicture | undefined {
  // The first group is greedy, so only the last suffix counts as the language:
  // "PROGRAM-boxing-camp-fr" gives "PROGRAM-boxing-camp" and "fr". Without a match both are
  // undefined, the lookups find nothing and the whole name is tried below.
  const [, id, locale] = /^(.+)-(en|fr)$/.exec(name) ?? [];
  const picture = pictures.get(id);
  const title = titles.get(id);
  if (picture && title && (locale === 'en' || locale === 'fr')) return { ...picture, writtenTitle: title[locale] };
  const known = pictures.get(name);
  return known && { ...known, isCoveredBelow: /^(CATEGORY|RECIPE_LIST)-/.test(name) };
}

export function imageOf(kind: Kind, key: string) {
  return composedImage(`${kind}-${key}`);
}

export function titledImageOf(kind: 'PROGRAM' | 'MEAL_PLAN' | 'DOWNLOADABLE_FILE_ASSET', key: string) {
  return titledImage(`${kind}-${key}`);
}

/** The pictures that come after an item's main one. */
export function extraImagesOf(kind: Kind, key: string, extraPictures: Picture[] = []) {
  return extraPictures.map((_, index) => {
    const id = `${kind}-${key}-extra-${index + 1}`;
    return { id, image: composedImage(id) };
  });
}
