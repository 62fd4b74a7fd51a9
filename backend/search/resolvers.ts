/*
 * Answers searches over a kind of content or a category, and offers the filter sections and
 * suggested texts that go with them. Apart from the suggestions, a field first builds the list of
 * cards it is about, then hands it to searchContents for results or to offerSections for filters.
 * Both start from the same list for a category or kind, so the filters offered fit what is
 * searched.
 */
import { arrange } from '../catalogue/arrange';
import { type Card, cards } from '../catalogue/cards';
import { type Category, categories, listContents } from '../catalogue/categories';
import { videos } from '../catalogue/videos';
import { popularSearches } from '../content/filters';
import type { User } from '../database';
import type { Context } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import type { SearchContentType } from '../graphql/schemaTypes';
import { translation } from '../graphql/translation';
import { searchContents } from './searchContents';
import { offerSections } from './sections';

const isPresentation = ({ kind, key }: Card) => kind === 'VIDEO' && videos.get(key).isPresentation;

/** Everything of a kind, what suits the user or is popular first. */
function listAll(contentType: SearchContentType, context: Context) {
  const all = cards.all.filter(card => card.kind === contentType && !isPresentation(card));
  return arrange(all, 'FOR_USER', context);
}

/**
 * A kind counts as searchable if it has an entry among the popular searches.
 */
const isSearchable = (kind: string): kind is SearchContentType => kind in popularSearches;

export const searchResolvers: Resolvers = {
  Query: {
    contentsWithCountAndRank: (_, search, context) =>
      searchContents(listAll(search.contentType, context), search, context.user),
    genericFilterSections(_, { input: { contentType, categoryId } }, context) {
      const category = categoryId ? categories.find(categoryId) : undefined;
      return offerSections(contentType, category ? listContents(category, context) : listAll(contentType, context));
    },
    searchTextQuerySuggestions: (_, { type }) =>
      popularSearches[type].map((text, index) => {
        // Counts from 1: the first for VIDEO is video-search-1, which also names its translation.
        const id = `${type.toLowerCase()}-search-${index + 1}`;
        return { id, textQuery: translation(id, text) };
      }),
  },

  Category: {
    searchedContents(category: Category, search, context) {
      const { displayedContentType: contentType } = category;
      // A category may show a kind that can't be searched, and then answers with nothing found
      // rather than an error.
      if (!isSearchable(contentType)) return { count: 0, results: [] };
      return searchContents(listContents(category, context), { ...search, contentType }, context.user);
    },
  },

  User: {
    favoriteContentsGenericFilterSections: ({ favoriteContentIds }: User, { input: { contentType } }) =>
      offerSections(
        contentType,
        cards.findAll(favoriteContentIds).filter(({ kind }) => kind === contentType),
      ),
  },
};
