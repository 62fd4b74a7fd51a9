/*
 * Lists the answers to how a user heard of the app, each with a fixed key and a label in both
 * languages.
 */
import type { Text } from '../types';

/**
 * The key is independent of the label, so a label can be reworded without touching the key:
 * 'store' reads "The app store". The catch-all 'other' comes last, after the specific answers;
 * keep new ones above it.
 */
export const discoverySources: { key: string; displayName: Text }[] = [
  { key: 'friend', displayName: { en: 'A friend', fr: 'Un proche' } },
  { key: 'instagram', displayName: { en: 'Instagram', fr: 'Instagram' } },
  { key: 'youtube', displayName: { en: 'YouTube', fr: 'YouTube' } },
  { key: 'store', displayName: { en: 'The app store', fr: 'Le magasin d’applications' } },
  { key: 'press', displayName: { en: 'An article or a podcast', fr: 'Un article ou un podcast' } },
  { key: 'search', displayName: { en: 'A web search', fr: 'Une recherche sur internet' } },
  { key: 'health-professional', displayName: { en: 'A health professional', fr: 'Un professionnel de santé' } },
  { key: 'other', displayName: { en: 'Something else', fr: 'Autrement' } },
];
