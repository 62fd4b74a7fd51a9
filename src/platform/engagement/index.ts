import { i18n } from '~/core/translations/i18n';
import { identity } from '~/platform/identity';
import { storage } from '~/platform/storage';
import { createListeners } from '../createListeners';
import { createBatchSender } from '../services/createBatchSender';
import { getFromService } from '../services/postToService';

export type ContentCard = {
  id: string;
  /** "ImageOnly", "Captioned" or "Classic"; others may come. */
  type: string;
  /** Seconds since the epoch. */
  created: number;
  pinned: boolean;
  viewed: boolean;
  clicked: boolean;
  dismissible: boolean;
  url?: string;
  extras: Record<string, string>;
  image?: string;
  /** Width over height. */
  imageAspectRatio?: number;
  title?: string;
  cardDescription?: string;
};

type Mark = 'viewed' | 'clicked' | 'dismissed';

/** What the user did with which card, by card id. */
type Marks = Record<string, Mark[]>;

const sender = createBatchSender('engagement');
const cardsUpdated = createListeners<ContentCard[]>();

let isEnabled = false;
let isRefreshing = false;

const marksByKey = new Map<string, Promise<Marks>>();

/** Everybody who uses the device has marks of their own. */
const getKey = () => `engagement.marks.${identity.currentUser?.uid}`;

function getMarks(key = getKey()) {
  const marks =
    marksByKey.get(key) ??
    storage
      .getItem(key)
      .then((stored): Marks => (stored ? JSON.parse(stored) : {}))
      .catch((): Marks => ({}));
  marksByKey.set(key, marks);
  return marks;
}

async function mark(id: string, change: Mark) {
  const key = getKey();
  const known = await getMarks(key);
  if (known[id]?.includes(change)) return;
  known[id] = [...(known[id] ?? []), change];
  await storage.setItem(key, JSON.stringify(known));
}

function report(id: string, change: Mark) {
  sender.add({ name: `card_${change}`, cardId: id });
  // An unwritten mark only makes a seen card look new after the next start.
  mark(id, change).catch(error => console.warn('A card could not be marked', error));
}

async function getContentCards() {
  if (!isEnabled) return [];
  const cards = await getFromService<ContentCard[]>(`engagement/cards?locale=${i18n.locale}`);
  const known = await getMarks();
  return cards
    .filter(({ id }) => !known[id]?.includes('dismissed'))
    .map(card => ({
      ...card,
      viewed: known[card.id]?.includes('viewed') ?? false,
      clicked: known[card.id]?.includes('clicked') ?? false,
    }));
}

async function refresh() {
  if (isRefreshing) return;
  isRefreshing = true;
  try {
    const cards = await getContentCards();
    if (isEnabled) cardsUpdated.emit(cards);
  } catch {
    // The cards shown stay; who asks for them with `getContentCards` hears of the failure.
  }
  isRefreshing = false;
}

/** The marketing engagement platform and its news cards. Sends and tells nothing until it is enabled. */
export const engagement = {
  enable() {
    isEnabled = true;
    sender.setEnabled(true);
  },
  disable() {
    isEnabled = false;
    sender.setEnabled(false);
  },

  getContentCards,
  /** Tells every new list. Gives the function that ends it. */
  onContentCardsUpdated: cardsUpdated.add,
  requestContentCardsRefresh: () => void refresh(),

  logCardImpression: (id: string) => report(id, 'viewed'),
  logCardClick: (id: string) => report(id, 'clicked'),
  logCardDismissal: (id: string) => report(id, 'dismissed'),

  logCustomEvent: (name: string, properties: Record<string, string>) => sender.add({ name, properties }),
  requestImmediateDataFlush: sender.flush,

  /** The link of the marketing message that started the app: none, as messages come as ordinary notifications here. */
  getInitialLink: async (): Promise<string | null> => null,
};
