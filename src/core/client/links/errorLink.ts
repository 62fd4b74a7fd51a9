import { ErrorLink } from '@apollo/client/link/error';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { noteUnanswered } from '../askAgain';
import { getFailure, handleErrors } from '../handleErrors';
import { onSessionExpired } from '../onSessionExpired';
import { isWithoutAnswer } from '../storedRequests';

const onIncompatibleVersion = () => toast.showError(i18n._('Please update the app'));

/** Hands every failure to the error policy. Unless that retries with success, the caller gets it too. */
export const errorLink = new ErrorLink(({ error, operation, forward }) => {
  if (isWithoutAnswer(error)) noteUnanswered(operation);
  return handleErrors({
    errorResponse: { operation, forward, ...getFailure(error) },
    onSessionExpired,
    onIncompatibleVersion,
  });
});
