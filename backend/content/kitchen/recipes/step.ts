/*
 * Builds one step of a recipe from its English and French text.
 */
import type { Recipe, Text } from '../../types';

/**
 * Without a title, the property is still there but undefined.
 */
export const step = (en: string, fr: string, title?: Text): Recipe['steps'][number] => ({
  title,
  description: { en, fr },
});
