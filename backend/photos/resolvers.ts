import type { Resolvers } from '../graphql/resolverTypes';

export const photoResolvers: Resolvers = {};
