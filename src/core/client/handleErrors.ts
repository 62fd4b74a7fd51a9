import { CombinedGraphQLErrors } from '@apollo/client/errors';
import type { ApolloLink } from '@apollo/client/link';
import type { GraphQLFormattedError } from 'graphql';
import { tap } from 'rxjs';
import { getGraphQLSpecificErrors, getGraphQLValidationErrors, getStringError } from '~/core/errors/errorCatalogue';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import type { onSessionExpired } from './onSessionExpired';
import { codeOf, hasResponse, isHandledByCaller, isIncompatibleVersion, isUnauthorised } from './serverErrors';
import { valueAt } from './valueAt';

type FailedOperation = {
  operation: ApolloLink.Operation;
  graphQLErrors?: readonly GraphQLFormattedError[];
  /** Has a `response` when the server did answer. */
  networkError?: unknown;
  /** Sends the operation once more through the links after the error link. */
  forward: ApolloLink.ForwardFunction;
};

/** What an error of the links tells. */
export const getFailure = (error: unknown): Pick<FailedOperation, 'graphQLErrors' | 'networkError'> =>
  CombinedGraphQLErrors.is(error)
    ? { graphQLErrors: error.errors, networkError: error.cause }
    : { networkError: error };

type Reactions = {
  onSessionExpired: typeof onSessionExpired;
  onIncompatibleVersion: () => void;
};

const TOLERATED_CLOCK_DIFFERENCE_IN_SECONDS = 5;

let hasWarnedAboutClock = false;

/**
 * Decides what a failed operation means: what the user is told, what is recorded, whether the session has ended.
 * Gives a retried request whose results replace the failure, or nothing.
 */
export function handleErrors({ errorResponse, ...reactions }: { errorResponse: FailedOperation } & Reactions) {
  const { operation, graphQLErrors, networkError } = errorResponse;
  const { operationName } = operation;
  const {
    ignoreNetworkError,
    silentErrorHandling,
    isFailureRecorded,
    ignoreExpiredSession,
    alreadyHandledErrors,
    refusal,
    refreshToken,
  } = operation.getContext();
  const getRecord = (error: unknown, context: string) => (isFailureRecorded ? undefined : { error, context });

  if (networkError && !hasResponse(networkError)) {
    console.warn('Network error for operation', operationName, { ignoreNetworkError });
    if (!ignoreNetworkError) toast.showError(getStringError('NETWORK'));
    return;
  }

  // A proxy's page, for instance, in place of the API's answer.
  if (!graphQLErrors) {
    handleError({
      record: getRecord(networkError, `network apollo ${operationName}`),
      errorMessageKey: 'NETWORK',
      errorMessageAlreadyShown: ignoreNetworkError || silentErrorHandling,
    });
    return;
  }

  const unauthorised = graphQLErrors.find(isUnauthorised);
  if (unauthorised) {
    if (valueAt(unauthorised.extensions, ['reasonCode']) === 'EXPIRED_TOKEN' && !refreshToken) {
      warnAboutWrongClock(valueAt(unauthorised.extensions, ['serverTime']));
      return retryWithFreshToken(errorResponse, reactions);
    }
    if (!ignoreExpiredSession) reactions.onSessionExpired({ operationName, error: unauthorised });
    return;
  }

  if (graphQLErrors.some(isIncompatibleVersion)) {
    reactions.onIncompatibleVersion();
    return;
  }

  // The caller tells the user.
  const specificErrors = getGraphQLSpecificErrors();
  if (graphQLErrors.some(({ message }) => Object.hasOwn(specificErrors, message))) return;
  if (graphQLErrors.every(error => isHandledByCaller(error, alreadyHandledErrors))) return;

  const validationText = silentErrorHandling ? undefined : getValidationText(graphQLErrors);
  if (validationText) {
    toast.showError(validationText);
    return;
  }

  handleError({
    record: getRecord(
      new Error(graphQLErrors[0]?.message || (networkError instanceof Error && networkError.message) || 'Unknown'),
      refusal?.context ?? `${networkError ? 'network ' : ''}apollo ${operationName}`,
    ),
    errorMessageKey: refusal?.errorMessageKey,
    errorMessageAlreadyShown: silentErrorHandling,
  });
  if (graphQLErrors.length > 1) for (const error of graphQLErrors) console.warn('[GraphQL error]', error);
}

/** A token looks expired, or isn't valid yet, to a device whose clock is wrong. Said once a run. */
function warnAboutWrongClock(serverTime: unknown) {
  if (hasWarnedAboutClock || typeof serverTime !== 'number') return;
  const difference = Math.trunc(Math.abs(Date.now() - serverTime) / 1000);
  if (difference < TOLERATED_CLOCK_DIFFERENCE_IN_SECONDS) return;
  hasWarnedAboutClock = true;
  toast.showInfo(i18n._('Is your device clock at the right time and timezone?'));
}

function retryWithFreshToken({ operation, forward }: FailedOperation, reactions: Reactions) {
  operation.setContext({ refreshToken: true });
  errorReporting.recordLog('Retry call with refreshed token', { context: 'Expired token' });
  // The retry's own failure is one like any other, except that it isn't repeated.
  const handle = (failure: Pick<FailedOperation, 'graphQLErrors' | 'networkError'>) =>
    void handleErrors({ errorResponse: { operation, forward, ...failure }, ...reactions });
  return forward(operation).pipe(
    tap({
      next: ({ errors: graphQLErrors }) => graphQLErrors && handle({ graphQLErrors }),
      error: error => handle(getFailure(error)),
    }),
  );
}

function getValidationText(errors: readonly GraphQLFormattedError[]) {
  const message = errors.find(error => codeOf(error) === 'BAD_USER_INPUT')?.message ?? '';
  return Object.entries(getGraphQLValidationErrors()).find(([key]) => message.includes(key))?.[1];
}
