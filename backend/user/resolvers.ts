/*
 * Answers for the signed-in user and changes the account: signing up, profile, campaign, push
 * tokens and passwords. Signing up and campaigns need only an identity, since the account may not
 * exist yet; the other changes to a user go through requireUser. Passwords are left to the
 * identity service, which is asked for a mail only if the account signs in with one.
 */
import { sameImageEverywhere } from '../catalogue/images';
import type { User } from '../database';
import { ApiError } from '../graphql/ApiError';
import { requireIdentity, requireUser } from '../graphql/context';
import { makeUnsignedCustomToken } from '../graphql/identity';
import type { Resolvers } from '../graphql/resolverTypes';
import { isEmailAddress } from '../graphql/scalars';

export const userResolvers: Resolvers = {
  Query: {
    // Without an identity the answer is null; with one, requireUser decides.
    me: (_, __, context) => (context.identity ? requireUser(context) : null),
  },

  User: {
    isEmailValid: ({ email }: User) => isEmailAddress(email),
    profilePicture: ({ profilePicture }: User) =>
      profilePicture && sameImageEverywhere(profilePicture, `/uploads/${profilePicture}`),
  },

  Mutation: {
    validateEmail: (_, { email }) => ({ isValid: isEmailAddress(email) }),

    createUser: (_, { createUserData }, context) => context.accounts.create(requireIdentity(context), createUserData),

    async updateUser(_, { updateUserData }, context) {
      const user = requireUser(context);
      const { firstName, gender, locale, profilePictureFile } = updateUserData;
      // Undefined leaves the picture alone, while null removes it.
      if (profilePictureFile !== undefined) {
        // The new file is added before the old one goes, so a failed upload leaves the old picture
        // in place.
        const picture = profilePictureFile && (await context.uploads.add(profilePictureFile));
        if (user.profilePicture) context.uploads.remove(user.profilePicture);
        user.profilePicture = picture;
      }
      if (firstName !== undefined) user.firstName = firstName;
      if (gender !== undefined) user.gender = gender;
      // Unlike the name and the gender, which null clears, the locale ignores null.
      if (locale) user.locale = locale;
      return user;
    },

    /** Ends nothing here: the identity's own sign-out makes its tokens run out. */
    logout: () => ({ success: true }),

    attributeCampaign(_, { campaignAttribution }, context) {
      requireIdentity(context);
      // It may come while the account is being made, which brings the attribution along itself.
      if (context.user) context.user.campaignAttribution = campaignAttribution;
      return true;
    },

    savePushNotificationToken(_, { token, devicePlatform }, context) {
      const user = requireUser(context);
      // A token that is already known moves to the end with its current platform, so the user
      // holds it once.
      const others = user.pushTokens.filter(known => known.token !== token);
      user.pushTokens = [...others, { token, platform: devicePlatform }];
      return true;
    },

    createCustomToken: (_, __, context) => makeUnsignedCustomToken(requireUser(context).id, context.now()),

    async triggerPasswordReset(_, { email }, { accounts, identityService }) {
      const provider = accounts.findAuthProvider(email);
      // No provider means no account here. The identity service then tells an unfinished sign-up,
      // whose provider goes along with the error, from an unknown address.
      if (!provider) {
        const providerId = await identityService.findAuthProvider(email);
        throw providerId
          ? new ApiError('INCOMPLETE_SIGNUP', { extensions: { providerId } })
          : new ApiError('USER_NOT_FOUND');
      }
      if (provider !== 'password') throw new ApiError('WRONG_AUTH_PROVIDER');
      await identityService.sendPasswordResetMail(email);
      return true;
    },

    async triggerPasswordChange(_, __, context) {
      // The address comes from the account, not from the caller, so the mail can go nowhere else.
      const { authProvider, email } = requireUser(context);
      if (authProvider !== 'password') throw new ApiError('WRONG_AUTH_PROVIDER');
      await context.identityService.sendPasswordResetMail(email);
      return true;
    },
  },
};
