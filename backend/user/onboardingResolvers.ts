/*
 * Serves the slides and the discovery sources shown to newcomers, and stores which sources a user
 * names. The texts come from fixed content, and each translation key is built from the entry's own
 * key. Only the mutation needs a user.
 */
import { imageOf } from '../catalogue/pictures';
import { videos } from '../catalogue/videos';
import { discoverySources } from '../content/onboarding/discoverySources';
import { defaultSlides, slidesByMarketingVariant } from '../content/onboarding/slides';
import { badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';

export const onboardingResolvers: Resolvers = {
  Query: {
    presentationSlides: (_, { marketingVariant }) =>
      findSlides(marketingVariant).map(({ key, title, description, video }) => ({
        id: key,
        title: translation(`slide-${key}`, title),
        description: translation(`slide-${key}-description`, description),
        image: imageOf('SLIDE', key),
        appVideo: video && videos.get(video),
        webVideo: video && videos.get(video),
      })),

    availableDiscoverySources: () =>
      discoverySources.map(({ key, displayName }) => ({
        id: key,
        displayName: translation(`discovery-source-${key}`, displayName),
      })),
  },

  Mutation: {
    setMyDiscoverySources(_, { input }, context) {
      const user = requireUser(context);
      // Compared with undefined below, because an empty id is falsy and would otherwise pass as
      // known.
      const unknown = input.discoverySourceIds.find(id => !discoverySources.some(({ key }) => key === id));
      if (unknown !== undefined) throw badInput(`Unknown discovery source: ${unknown}`);
      // Replaces the earlier choice as a whole, so an empty list clears it.
      user.discoverySourceIds = input.discoverySourceIds;
      return { success: true };
    },
  },
};

/** A campaign that has no slides of its own shows the usual ones. */
function findSlides(marketingVariant: string | null | undefined) {
  // A map finds only the object's own entries. Indexing the object with a variant named
  // "constructor" would find an inherited function instead of falling back to the default slides.
  const variants = new Map(Object.entries(slidesByMarketingVariant));
  return variants.get(marketingVariant ?? '') ?? defaultSlides;
}
