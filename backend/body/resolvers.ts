import type { Resolvers } from '../graphql/resolverTypes';

export const bodyResolvers: Resolvers = {};
