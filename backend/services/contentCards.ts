/*
 * Holds a fixed list of news cards in two languages and shapes it for the app on request. Ages are
 * relative to the start of the back end, so the feed looks equally recent whenever it is started,
 * while expiry is checked against the current time. `getContentCards` only gives the address of a
 * picture. The picture itself is drawn by `renderCardPicture` when that address is asked for, and
 * the card's id ties the two together.
 */
import type { Picture, Text } from '../content/types';

/**
 * What is written by hand for a card. The optional flags are either `true` or left out, and
 * `getContentCards` turns a missing one into its default.
 */
type CardContent = {
  /**
   * Must be unique: it is the last part of the picture's address, and `renderCardPicture` takes
   * the first card that has it. A second card with the same id would show the first one's picture.
   */
  id: string;
  /**
   * Handed to the app as it is. An `ImageOnly` card still needs its title and description, because
   * they are sent for every type.
   */
  type: 'ImageOnly' | 'Captioned' | 'Classic';
  /**
   * Both languages are required, as the one asked for is read without a fallback.
   */
  title: Text;
  description: Text;
  /** Days between its publication and the start of this back end. */
  daysAgo: number;
  /**
   * Without it, `image` and `imageAspectRatio` are undefined and so drop out of the JSON.
   */
  picture?: Picture;
  /** A page of the app by its path or, with a leading slash, a file of this back end. */
  link?: string;
  /**
   * Only sent as a flag. The cards keep the order of the list, and pinned ones are not moved to
   * the front here.
   */
  isPinned?: true;
  /** The user can't throw it away. */
  isPermanent?: true;
  /** In days from its publication. */
  expiresAfter?: number;
  /** The app reports a press under this name. */
  campaign?: string;
  /** Pressing it counts although it opens nothing. */
  isAlwaysPressable?: true;
};

/** The news that the feed shows. */
const cards: CardContent[] = [
  {
    id: 'four-week-challenge',
    type: 'Captioned',
    title: { en: 'The four-week challenge starts', fr: 'Le défi des quatre semaines commence' },
    description: {
      en: 'Three sessions a week, and a whole community beside you. Plan yours today.',
      fr: 'Trois séances par semaine et toute une communauté à tes côtés. Planifie les tiennes dès aujourd’hui.',
    },
    daysAgo: 6,
    picture: { icons: ['sun', 'running-shoe', 'trophy'], colors: ['#FFB88C', '#DE6262'] },
    link: 'planner',
    isPinned: true,
    campaign: 'four-week-challenge',
  },
  {
    id: 'welcome',
    type: 'Classic',
    title: { en: 'Welcome to your news', fr: 'Bienvenue dans tes actualités' },
    description: {
      en: 'New programs, recipes and advice from the coaches: everything arrives here.',
      fr: 'Nouveaux programmes, recettes et conseils des coachs : tout arrive ici.',
    },
    daysAgo: 90,
    isPinned: true,
    isPermanent: true,
  },
  {
    id: 'squat-in-video',
    type: 'Captioned',
    title: { en: 'The perfect squat, in video', fr: 'Le squat parfait, en vidéo' },
    description: {
      en: 'Feet, knees, back: check your technique in one minute.',
      fr: 'Pieds, genoux, dos : vérifie ta technique en une minute.',
    },
    daysAgo: 1,
    picture: { icons: ['clapper-board', 'flexed-biceps'], colors: ['#8EC5FC', '#6A5ACD'] },
    link: '/media/sample.mp4',
    campaign: 'technique-videos',
  },
  {
    id: 'shopping-list',
    type: 'Classic',
    title: { en: 'Your shopping list has grown up', fr: 'Ta liste de courses a grandi' },
    description: {
      en: 'Add several recipes at once: the quantities add up by themselves.',
      fr: 'Ajoute plusieurs recettes à la fois : les quantités s’additionnent toutes seules.',
    },
    daysAgo: 2,
    picture: { icons: ['shopping-cart', 'avocado'], colors: ['#D4FC79', '#5DBB63'] },
    link: 'myShoppingList',
  },
  {
    id: 'invite-a-friend',
    type: 'ImageOnly',
    title: { en: 'Invite a friend', fr: 'Parraine un proche' },
    description: { en: 'Training is better together.', fr: 'À deux, on s’entraîne mieux.' },
    daysAgo: 4,
    picture: { icons: ['wrapped-gift', 'party-popper', 'party-popper'], colors: ['#FBC2EB', '#A18CD1'] },
    link: 'referralProgram',
    campaign: 'referral',
  },
  {
    id: 'breathe',
    type: 'ImageOnly',
    title: { en: 'Take a breath', fr: 'Respire' },
    description: { en: 'A picture to slow down.', fr: 'Une image pour ralentir.' },
    daysAgo: 9,
    picture: { icons: ['woman-in-lotus-position'], colors: ['#A1C4FD', '#C2E9FB'] },
  },
  {
    id: 'vegetables-in-season',
    type: 'Captioned',
    title: { en: 'What is in season?', fr: 'Qu’est-ce qui est de saison ?' },
    description: {
      en: 'Fresher, tastier and cheaper: five vegetables to put on your plate this month.',
      fr: 'Plus frais, plus savoureux, moins chers : cinq légumes à mettre dans ton assiette ce mois-ci.',
    },
    daysAgo: 12,
    picture: { icons: ['broccoli', 'green-salad'], colors: ['#F6F1AA', '#86C06C'] },
    link: 'nutrition',
  },
  {
    id: 'dark-theme',
    type: 'Classic',
    title: { en: 'Evening session? Try the dark theme', fr: 'Séance du soir ? Essaie le thème sombre' },
    description: {
      en: 'Four themes, one of them surely yours.',
      fr: 'Quatre thèmes, dont sûrement le tien.',
    },
    daysAgo: 15,
    link: 'myTheme',
  },
  {
    id: 'rest-day',
    type: 'Classic',
    title: { en: 'Rest is training too', fr: 'Le repos, c’est aussi de l’entraînement' },
    description: {
      en: 'Your muscles grow between the sessions, not during them. Keep at least one day a week free, sleep enough, drink enough, and come back stronger.',
      fr: 'Tes muscles se développent entre les séances, pas pendant. Garde au moins un jour libre par semaine, dors assez, bois assez et reviens plus fort.',
    },
    daysAgo: 20,
  },
  {
    id: 'your-opinion',
    type: 'Classic',
    title: { en: 'Is the new planner useful to you?', fr: 'Le nouveau planning t’est utile ?' },
    description: { en: 'Tap this card if it is.', fr: 'Si oui, touche cette carte.' },
    daysAgo: 25,
    picture: { icons: ['speech-balloon'], colors: ['#FDDB92', '#F7A072'] },
    campaign: 'planner-opinion',
    isAlwaysPressable: true,
  },
  {
    id: 'notifications',
    type: 'Classic',
    title: { en: 'Never miss a session', fr: 'Ne rate plus aucune séance' },
    description: {
      en: 'Allow notifications, and your planner reminds you in time.',
      fr: 'Autorise les notifications et ton planning te préviendra à temps.',
    },
    daysAgo: 40,
    link: 'pushNotifications',
  },
  {
    id: 'winter-offer',
    type: 'Captioned',
    title: { en: 'The winter offer ends tonight', fr: 'L’offre d’hiver se termine ce soir' },
    description: { en: 'Last hours to join.', fr: 'Dernières heures pour en profiter.' },
    daysAgo: 30,
    picture: { icons: ['snowflake', 'alarm-clock'], colors: ['#E0EAFC', '#7F9CF5'] },
    expiresAfter: 7,
  },
];

/**
 * In milliseconds, like `startedAt` and `now`. Only `created` leaves in whole seconds.
 */
const DAY = 24 * 60 * 60 * 1000;
/**
 * Read once, when this module loads, so a later change of the environment variable has no effect.
 */
const PAGE_PREFIX = `${process.env.DEEPLINK_SIMPLE_SCHEME ?? 'halvora'}://`;

const addressOf = (link: string, origin: string) => (link.startsWith('/') ? origin : PAGE_PREFIX) + link;

/** The cards as the app gets them. Times in milliseconds; `origin` is where the app reaches this back end. */
export function getContentCards(options: { language: keyof Text; startedAt: number; now: number; origin: string }) {
  // `startedAt` has to stay the same from call to call, or the creation times of the cards would
  // move. `now` only decides which ones have expired.
  const { language, startedAt, now, origin } = options;
  return cards.flatMap(card => {
    // A card with `daysAgo: 6` was created 518,400,000 ms before the start, however long the back
    // end has been running.
    const createdAt = startedAt - card.daysAgo * DAY;
    // The winter offer, published 30 days before the start and valid for 7, ended 23 days before
    // it and so is left out from the beginning. With `daysAgo: 2` and the same 7 days, a card
    // would leave 5 days after the start, at that very millisecond. Cards without `expiresAfter`
    // stay. The empty list makes `flatMap` skip the card.
    if (card.expiresAfter && createdAt + card.expiresAfter * DAY <= now) return [];
    return {
      id: card.id,
      type: card.type,
      created: Math.floor(createdAt / 1000),
      pinned: card.isPinned ?? false,
      dismissible: !card.isPermanent,
      title: card.title[language],
      cardDescription: card.description[language],
      url: card.link && addressOf(card.link, origin),
      image: card.picture && `${origin}/services/engagement/pictures/${card.id}`,
      imageAspectRatio: card.picture && 4 / 3,
      extras: {
        ...(card.campaign && { trigger_click_event_campaign: card.campaign }),
        ...(card.isAlwaysPressable && { force_clickable: 'true' }),
      },
    };
  });
}

/** The card's picture as a JPEG, if it has one. */
export function renderCardPicture(id: string) {
  // An unknown id and a card without a picture both end as undefined.
  const picture = cards.find(card => card.id === id)?.picture;
  // The drawing code is loaded only when a picture is first needed. The result is either undefined
  // at once or a promise, never a promise of undefined for a missing card, so a caller can tell
  // them apart without waiting.
  return picture && import('../media/pictures').then(({ renderPicture }) => renderPicture(id, picture, 'appListUrl'));
}
