import type { ApolloCache } from '@apollo/client/cache';
import { GET_MY_RECOMMENDATIONS, type Recommendation } from './documents';

/** Drops what the user has acted on, so that every list of recommendations follows without asking the server. */
export function deleteRecommendationFromCache(cache: ApolloCache, keep: (recommendation: Recommendation) => boolean) {
  cache.updateQuery(
    { query: GET_MY_RECOMMENDATIONS },
    data => data?.me && { me: { ...data.me, recommendations: data.me.recommendations.filter(keep) } },
  );
}
