import type { Resolvers } from '../graphql/resolverTypes';

export const referralResolvers: Resolvers = {};
