/*
 * Records a deletion request on the user; the removal itself happens later, when deletions are
 * settled.
 */
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';

export const deletionResolvers: Resolvers = {
  Mutation: {
    requestMyDeletion(_, __, context) {
      const user = requireUser(context);
      // Asking again keeps the earlier time, so the wait does not start over.
      user.deletionRequestedAt ??= new Date(context.now()).toISOString();
      return { success: true };
    },
  },
};
