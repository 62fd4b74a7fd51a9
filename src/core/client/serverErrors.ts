import type { GraphQLFormattedError } from 'graphql';
import { getGraphQLSpecificErrors } from '~/core/errors/errorCatalogue';
import { valueAt } from './valueAt';

export const codeOf = (error: GraphQLFormattedError) => valueAt(error.extensions, ['code']);

const statusOf = ({ extensions }: GraphQLFormattedError) =>
  valueAt(extensions, ['exception', 'response', 'statusCode']) ?? valueAt(extensions, ['response', 'statusCode']);

/** Something has answered, if only a proxy. */
export const hasResponse = (error: unknown) => error instanceof Object && 'response' in error;

export const isUnauthorised = (error: GraphQLFormattedError) => [401, 403].includes(Number(statusOf(error)));

export const isIncompatibleVersion = (error: GraphQLFormattedError) => codeOf(error) === 'INCOMPATIBLE_VERSION';

/** The caller has named the error's code or message. */
export const isHandledByCaller = (error: GraphQLFormattedError, named: readonly unknown[] = []) =>
  named.includes(error.message) || named.includes(codeOf(error));

/** The server has failed rather than refused. A refusal that comes under this code too is known by its message. */
export const isBreakdown = (error: GraphQLFormattedError) =>
  (codeOf(error) === 'INTERNAL_SERVER_ERROR' || Number(statusOf(error)) >= 500) &&
  !Object.hasOwn(getGraphQLSpecificErrors(), error.message);
