import type { Resolvers } from '../graphql/resolverTypes';

export const roomResolvers: Resolvers = {};
