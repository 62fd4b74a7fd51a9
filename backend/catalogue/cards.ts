/*
 * Wraps each authored item in a card of one common shape, so that categories can hold and sort
 * different kinds alike. The cards are built once, when the module loads, and `cardOf` then hands
 * out the same object each time, which lets others remove duplicates by identity.
 */
import type { ContentKind, Publication, Text } from '../content/types';
import { type Translation, translation } from '../graphql/translation';
import { itemsByKind } from './authored';
import { byKey } from './byKey';

/** The catalogue's entry around one item. */
export type Card = {
  id: string;
  kind: ContentKind;
  /**
   * Unique within its kind only; `id` is unique across all of them.
   */
  key: string;
  displayName: Translation;
  label: Translation | null;
  promotionalLabel: Translation | null;
  publication: Publication | undefined;
};

type Item = { key: string; label?: Text; promotionalLabel?: Text; publication?: Publication } & (
  | { title: Text }
  | { displayName: Text }
  | { name: Text }
);

function nameOf(item: Item) {
  if ('title' in item) return item.title;
  return 'displayName' in item ? item.displayName : item.name;
}

function listCards<Kind extends ContentKind>(kind: Kind): Card[] {
  const items: Item[] = itemsByKind[kind];
  return items.map(item => {
    // The kind in front keeps items of different kinds with the same key apart, as in
    // `RECIPE-lemon-prawn-spaghetti`.
    const id = `${kind}-${item.key}`;
    return {
      id,
      kind,
      key: item.key,
      displayName: translation(`content-${id}`, nameOf(item)),
      label: translation(`content-${id}-label`, item.label),
      promotionalLabel: translation(`content-${id}-promotion`, item.promotionalLabel),
      publication: item.publication,
    };
  });
}

export const cards = byKey('content', [
  ...listCards('ARTICLE_LIST'),
  ...listCards('DOWNLOADABLE_FILE_ASSET'),
  ...listCards('MEAL_PLAN'),
  ...listCards('PROGRAM'),
  ...listCards('RECIPE'),
  ...listCards('RECIPE_LIST'),
  ...listCards('VIDEO'),
]);

export function cardOf(kind: ContentKind, key: string) {
  // Throws when there is no such item, so a wrong reference isn't passed over in silence.
  return cards.get(`${kind}-${key}`);
}
