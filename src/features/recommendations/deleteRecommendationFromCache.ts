import type { ApolloCache } from '@apollo/client';
import { GET_MY_RECOMMENDATIONS, type Recommendation } from './documents';

/** Drops what the user has acted on from the recommendations shown. Of each recommendation, `keep` tells if it stays. */
export const deleteRecommendationFromCache = (cache: ApolloCache, keep: (recommendation: Recommendation) => boolean) =>
  cache.updateQuery(
    { query: GET_MY_RECOMMENDATIONS },
    data => data?.me && { ...data, me: { ...data.me, recommendations: data.me.recommendations.filter(keep) } },
  );
