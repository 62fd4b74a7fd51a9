import { defaultSlides, slidesByMarketingVariant } from '../content/onboarding/slides';
import { settings } from '../content/settings';
import { articles } from '../content/training/articles';
import type { Picture } from '../content/types';
import { categories, itemsByKind } from './authored';
import { composedImage } from './images';

type Illustrated = { key: string; picture: Picture };

const illustratedByKind = {
  ...itemsByKind,
  ARTICLE: articles,
  CATEGORY: categories,
  SETTING: settings,
  SLIDE: [...defaultSlides, ...Object.values(slidesByMarketingVariant).flat()],
} satisfies Record<string, Illustrated[]>;

type Kind = keyof typeof illustratedByKind;

const pictures = new Map(
  Object.entries(illustratedByKind).flatMap(([kind, entries]: [string, Illustrated[]]) =>
    entries.map(({ key, picture }) => [`${kind}-${key}`, picture]),
  ),
);

/** What to draw for the image with this id. */
export function pictureOf(imageId: string) {
  return pictures.get(imageId);
}

export function imageOf(kind: Kind, key: string) {
  return composedImage(`${kind}-${key}`);
}
