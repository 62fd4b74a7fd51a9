import type { Card } from '../catalogue/cards';
import type { ContentSearchParams, Locale } from '../graphql/schemaTypes';
import { page } from '../paging';

const simplify = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** The contents whose name holds every word asked for, accents aside, in the order given. */
export function searchContents(
  contents: Card[],
  {
    searchParams,
    locale,
    ...paging
  }: { searchParams: ContentSearchParams; locale: Locale; limit: number; offset: number },
) {
  const words = simplify(searchParams.query ?? '').split(/\s+/);
  const found = contents.filter(({ displayName }) => words.every(word => simplify(displayName[locale]).includes(word)));
  return { count: found.length, results: page(found, paging).map(content => ({ content, rank: 1 })) };
}
