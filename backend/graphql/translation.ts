import type { Text } from '../content/types';
import type { Resolvers } from './resolverTypes';

export type Translation = Text & { id: string };

/** A text as the API serves it. The id must stay the same for the same text of the same thing. */
export function translation(id: string, text: Text): Translation;
export function translation(id: string, text: Text | undefined): Translation | null;
export function translation(id: string, text: Text | undefined): Translation | null {
  return text ? { id, ...text } : null;
}

/** French has a space before these signs, where no line may break. */
const keepSignsOnTheirLine = (text: string) => text.replace(/ (?=[:;!?»])|(?<=«) /g, '\u00a0');

export const translationResolvers: Resolvers = {
  Translation: {
    localized: (text: Translation, _, { locale }) => (locale === 'fr' ? keepSignsOnTheirLine(text.fr) : text[locale]),
  },
};
