import type { Resolvers } from '../graphql/resolverTypes';

export const deletionResolvers: Resolvers = {};
