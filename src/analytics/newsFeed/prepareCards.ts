import type { ContentCard } from '~/platform/engagement';

const DEFAULT_ASPECT_RATIO = 16 / 9;

const shownTypes = ['ImageOnly', 'Captioned', 'Classic'];

/** The cards that the feed can draw, pinned ones first, then the newest. */
export const prepareCards = (cards: ContentCard[]) =>
  cards
    .filter(({ type }) => shownTypes.includes(type))
    .map(card =>
      card.type === 'Classic' ? card : { ...card, imageAspectRatio: card.imageAspectRatio || DEFAULT_ASPECT_RATIO },
    )
    .sort((a, b) => Number(b.pinned) - Number(a.pinned) || b.created - a.created);
