import type { Text } from './types';

type Communication = {
  key: string;
  label: Text;
  /** Sent to everybody until they say no. The others go to whoever asked for news at the sign-up. */
  isForAll?: boolean;
  /** Belongs to one offer, and is left with it. */
  isLocal?: boolean;
};

/** The mails that users choose. */
export const communications: Communication[] = [
  {
    key: 'newsletter',
    label: { en: 'The newsletter, every other week', fr: 'La newsletter, toutes les deux semaines' },
  },
  {
    key: 'new-programs',
    label: { en: 'New programs, recipes and live sessions', fr: 'Nouveaux programmes, nouvelles recettes et lives' },
  },
  {
    key: 'weekly-summary',
    label: { en: 'My week in figures, on Monday morning', fr: 'Ma semaine en chiffres, le lundi matin' },
    isForAll: true,
  },
  {
    key: 'coach-advice',
    label: { en: 'Advice from the coaches for my programs', fr: 'Les conseils des coachs pour mes programmes' },
    isForAll: true,
  },
  { key: 'shop-offers', label: { en: 'Offers of the QRN shops', fr: 'Les offres des boutiques QRN' } },
  {
    key: 'summer-challenge',
    label: { en: 'The summer challenge, day by day', fr: 'Le défi de l’été, jour après jour' },
    isLocal: true,
  },
];
