import type { GraphQLFormattedError } from 'graphql';
import { valueAt } from './valueAt';

export const codeOf = (error: GraphQLFormattedError) => valueAt(error.extensions, ['code']);

export function isUnauthorised({ extensions }: GraphQLFormattedError) {
  const status =
    valueAt(extensions, ['exception', 'response', 'statusCode']) ?? valueAt(extensions, ['response', 'statusCode']);
  return status === 401 || status === 403;
}

export const isIncompatibleVersion = (error: GraphQLFormattedError) => codeOf(error) === 'INCOMPATIBLE_VERSION';
