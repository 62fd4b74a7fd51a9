/*
 * Keeps favorites and done contents as lists of ids on the user's record, and turns the ids into
 * cards when they are read. Both mutations go through `mark`, which puts the newest first, and the
 * queries sort nothing themselves. Saving is left to the server's plugin, which runs after a
 * mutation.
 */
import { type Card, cards } from '../catalogue/cards';
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { page } from '../paging';
import { searchContents } from '../search/searchContents';

export const favoriteResolvers: Resolvers = {
  Query: {
    myFavoriteContents: (_, paging, context) => page(cards.findAll(requireUser(context).favoriteContentIds), paging),
  },

  User: {
    favoriteContentsWithCountAndRank: (user: User, search) =>
      searchContents(
        cards.findAll(user.favoriteContentIds).filter(({ kind }) => kind === search.contentType),
        search,
        user,
      ),
  },

  Content: {
    // A caller without an account gets false here, not an error.
    isDone: ({ id }: Card, _, { user }) => user?.doneContentIds.includes(id) ?? false,
    isFavorite: ({ id }: Card, _, { user }) => user?.favoriteContentIds.includes(id) ?? false,
  },

  Mutation: {
    markAsFavorite(_, { isFavorite, contentId }, context) {
      const user = requireUser(context);
      // `mark` throws before the assignment, so a refused id leaves the list as it was.
      user.favoriteContentIds = mark(user.favoriteContentIds, contentId, isFavorite);
      return true;
    },
    markContentAsDone(_, { isDone, contentId }, context) {
      const user = requireUser(context);
      user.doneContentIds = mark(user.doneContentIds, contentId, isDone);
      return true;
    },
  },
};

/** The marked contents after this change, newest first. */
function mark(contentIds: string[], contentId: string, isMarked: boolean) {
  if (!cards.find(contentId)) throw badInput(`Unknown content: ${contentId}`);
  // Taken out first, so marking A in [B, A] gives [A, B] without a duplicate.
  const others = contentIds.filter(id => id !== contentId);
  return isMarked ? [contentId, ...others] : others;
}
