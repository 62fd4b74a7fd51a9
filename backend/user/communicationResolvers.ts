import type { Resolvers } from '../graphql/resolverTypes';

export const communicationResolvers: Resolvers = {};
