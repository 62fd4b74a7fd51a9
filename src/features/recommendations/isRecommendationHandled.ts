import type { Recommendation } from './documents';

/** The app shows recommended programs only. Others stay in the cache unseen. */
export const isRecommendationHandled = (recommendation: Recommendation): recommendation is RecommendedProgram =>
  'content' in recommendation && Boolean(recommendation.content.program);

type RecommendedProgram = Extract<Recommendation, { content: unknown }>;
