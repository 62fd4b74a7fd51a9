import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ErrorLink } from '@apollo/client/link/error';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { handleErrors } from '../handleErrors';
import { onSessionExpired } from '../onSessionExpired';

const onIncompatibleVersion = () => toast.showError(i18n._('Please update the app'));

/** Hands every failure to the error policy. Unless that retries with success, the caller gets it too. */
export const errorLink = new ErrorLink(({ error, operation, forward }) => {
  const isFromServer = CombinedGraphQLErrors.is(error);
  return handleErrors({
    errorResponse: {
      operation,
      forward,
      graphQLErrors: isFromServer ? error.errors : undefined,
      networkError: isFromServer ? error.cause : error,
    },
    onSessionExpired,
    onIncompatibleVersion,
  });
});
