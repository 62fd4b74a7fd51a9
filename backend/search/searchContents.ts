import type { Card } from '../catalogue/cards';
import type { User } from '../database';
import type { ContentSearchParams, SearchContentType } from '../graphql/schemaTypes';
import { page } from '../paging';
import { factsOf } from './factsOf';
import { createFilter } from './sections';

type Search = { contentType: SearchContentType; searchParams: ContentSearchParams; limit: number; offset: number };

/**
 * The contents that meet the filters and hold every word asked for, in either language, best first. Those found alike
 * stay in the order given.
 */
export function searchContents(contents: Card[], { contentType, searchParams, ...paging }: Search, user?: User) {
  const isWanted = createFilter(contentType, searchParams, user);
  const words = wordsOf(searchParams.query ?? '').map(toStem);
  const found = contents
    .filter(isWanted)
    .map(content => ({ content, rank: rankOf(content, words) }))
    .filter(({ rank }) => rank > 0)
    .sort((one, other) => other.rank - one.rank);
  return { count: found.length, results: page(found, paging) };
}

const wordsOf = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replaceAll('œ', 'oe')
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

/** So that a plural finds the singular: "lentils", "gâteaux". */
const toStem = (word: string) => (word.length > 3 ? word.replace(/[sx]$/, '') : word);

/** From 0, not found, to 1, all words are in the name. What else is known of the content counts less. */
function rankOf(content: Card, words: string[]) {
  if (words.length === 0) return 1;
  const { names, others } = indexOf(content);
  const ranks = words.map(word => {
    if (names.some(name => name.startsWith(word))) return 1;
    return others.some(other => other.startsWith(word)) ? 0.5 : 0;
  });
  return ranks.some(rank => rank === 0) ? 0 : ranks.reduce<number>((sum, rank) => sum + rank, 0) / ranks.length;
}

const indexes = new Map<string, { names: string[]; others: string[] }>();

function indexOf(content: Card) {
  const known = indexes.get(content.id);
  if (known) return known;
  const { texts, coaches } = factsOf(content);
  const { en, fr } = content.displayName;
  const others = [...texts.flatMap(text => [text.en, text.fr]), ...coaches.map(({ name }) => name)];
  const index = { names: [en, fr].flatMap(wordsOf), others: [...new Set(others.flatMap(wordsOf))] };
  indexes.set(content.id, index);
  return index;
}
