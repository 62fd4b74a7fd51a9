/*
 * Gathers the resolver maps of the backend's features into one list, with the scalars in front.
 * The maps are keyed by GraphQL type, so the fields of one type can be spread over several of
 * them. A map that is imported but not put into the list has no effect through this export.
 */
import { activityResolvers } from './activity/resolvers';
import { bodyResolvers } from './body/resolvers';
import { categoryResolvers } from './catalogue/categories';
import { imageResolvers } from './catalogue/images';
import { mealPlanResolvers } from './catalogue/mealPlans';
import { programResolvers } from './catalogue/programs';
import { readingResolvers } from './catalogue/reading';
import { recipeResolvers } from './catalogue/recipes';
import { catalogueResolvers } from './catalogue/resolvers';
import { videoResolvers } from './catalogue/videos';
import { favoriteResolvers } from './favorites/resolvers';
import type { Resolvers } from './graphql/resolverTypes';
import { scalars } from './graphql/scalars';
import { translationResolvers } from './graphql/translation';
import { userMealPlanResolvers } from './mealPlans/resolvers';
import { photoResolvers } from './photos/resolvers';
import { plannerResolvers } from './planner/resolvers';
import { userProgramResolvers } from './programs/resolvers';
import { recommendationResolvers } from './recommendations/resolvers';
import { referralResolvers } from './referral/resolvers';
import { roomResolvers } from './rooms/resolvers';
import { searchResolvers } from './search/resolvers';
import { communicationResolvers } from './user/communicationResolvers';
import { deletionResolvers } from './user/deletionResolvers';
import { onboardingResolvers } from './user/onboardingResolvers';
import { userResolvers } from './user/resolvers';

/** A feature adds its resolvers here. Several may add fields to the same type. */
const features: Resolvers[] = [
  translationResolvers,
  imageResolvers,
  catalogueResolvers,
  categoryResolvers,
  videoResolvers,
  programResolvers,
  mealPlanResolvers,
  readingResolvers,
  recipeResolvers,
  userResolvers,
  onboardingResolvers,
  recommendationResolvers,
  plannerResolvers,
  favoriteResolvers,
  searchResolvers,
  userProgramResolvers,
  userMealPlanResolvers,
  activityResolvers,
  bodyResolvers,
  photoResolvers,
  communicationResolvers,
  deletionResolvers,
  referralResolvers,
  roomResolvers,
];

/**
 * Stays a list of maps. Spreading them into one object would let a later entry for a type replace
 * an earlier one whole: referralResolvers and searchResolvers both have User, referralResolvers
 * and roomResolvers both have Mutation.
 */
export const resolvers = [scalars, ...features];
