/*
 * Offers the mail subscriptions, stores the ones a user switches, and handles the verification of
 * the address. The query field and the mutation both answer through getSubscriptions, which lays
 * the user's own switches over the fixed list. Verification takes two calls: one has a link sent,
 * the other copies the result onto the user.
 */
import { communications } from '../content/communications';
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import { requireIdentity, requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';

/**
 * Only switched keys are stored, and ?? lets a stored false win over the default. An untouched key
 * is on if it is for all or the user takes the newsletter.
 */
const getSubscriptions = (user: User) =>
  communications.map(({ key, label, isForAll = false, isLocal = false }) => ({
    id: key,
    ref: key,
    label: translation(`communication-${key}`, label),
    channel: 'EMAIL',
    isGlobal: !isLocal,
    isSubscribed: user.communications[key] ?? (isForAll || user.isNewsletterActivated),
  }));

export const communicationResolvers: Resolvers = {
  User: {
    communicationSubscriptions: (user: User) => ({ availableSubscriptions: getSubscriptions(user) }),
  },

  Mutation: {
    changeCommunicationSubscriptions(_, { input: { subscriptions } }, context) {
      const user = requireUser(context);
      // Checked before the loop writes, so one unknown id leaves every switch as it was.
      const unknown = subscriptions.find(({ id }) => !communications.some(({ key }) => key === id));
      if (unknown) throw badInput(`Unknown subscription: ${unknown.id}`);
      for (const { id, isSubscribed } of subscriptions) user.communications[id] = isSubscribed;
      const changed = subscriptions.map(({ id }) => id);
      return { changedSubscriptions: getSubscriptions(user).filter(({ id }) => changed.includes(id)) };
    },

    async triggerEmailVerification(_, { input }, context) {
      const user = requireUser(context);
      if (input?.email && input.email !== user.email) throw badInput('The address of an account stays the same');
      await context.identityService.sendVerificationMail(
        user.email,
        `${context.appUrl}/communicationPreferences?verifiedEmail=true`,
      );
      return { user };
    },

    async onEmailVerification(_, __, context) {
      // With ??, a false from the service stands; only undefined falls back to the token.
      const user = requireUser(context);
      // A token tells for an hour what was true when it was made.
      user.isEmailVerified =
        (await context.identityService.isEmailVerified(user.id)) ?? requireIdentity(context).isEmailVerified;
      return { user };
    },
  },
};
