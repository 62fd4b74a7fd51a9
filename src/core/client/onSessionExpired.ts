/*
 * Shows an error toast, then emits an event with the operation's name and error. A message that
 * contains `INCOMPLETE_SIGNUP` gets the invitation to sign up; others, or no error at all, count
 * as expired.
 */
import type { GraphQLFormattedError } from 'graphql';
import { getStringError } from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { deviceEvents } from '~/platform/deviceEvents';

type ExpiredSession = { operationName?: string; error?: GraphQLFormattedError };

/** Tells the user why, and the navigator to log out. */
export function onSessionExpired({ operationName, error }: ExpiredSession) {
  toast.showError(
    error?.message.includes('INCOMPLETE_SIGNUP')
      ? i18n._("You don't have any account yet, sign up now!")
      : getStringError('EXPIRED_SESSION'),
  );
  deviceEvents.emit('UNAUTHORIZED_REQUEST', { operationName, error });
}
