import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { i18n } from '~/core/translations/i18n';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { identity } from '~/platform/identity';
import { getAuthCode, getMessage, withoutAnswer } from './authErrors';
import { triggerPasswordResetMutation } from './documents';
import { formatFirebaseProviderId } from './formatFirebaseProviderId';

/** Has the back end send a reset mail or, when it doesn't, the identity service. Tells the user how it went. */
export function useTriggerPasswordReset() {
  const [triggerPasswordReset] = useChange(triggerPasswordResetMutation, {
    context: { alreadyHandledErrors: ['EMAIL_NOT_SENT', 'WRONG_AUTH_PROVIDER', 'USER_NOT_FOUND', 'INCOMPLETE_SIGNUP'] },
  });

  const [resetPassword, isLoading] = useLoadingCallback(async (email: string) => {
    void analytics.logTriggerResetPassword();
    let { error } = await triggerPasswordReset({ email });
    if (isUpToIdentityService(error)) {
      error = await identity.sendPasswordResetEmail(email).then(
        () => undefined,
        (failure: unknown) => failure,
      );
    }
    const text = explain(error);
    if (!error) toast.showSuccess(i18n._('A reset password email has been sent to your email address.'));
    else if (text) toast.showError(text);
    else if (getAuthCode(error)) {
      const record = { error: withoutAnswer(error), context: 'Resetting password' };
      handleError({ record, errorMessageKey: 'UNKNOWN_RETRY' });
    }
  });

  return { resetPassword, isLoading };
}

const findIncompleteSignUp = (error: unknown) =>
  CombinedGraphQLErrors.is(error)
    ? error.errors.find(({ extensions }) => extensions?.code === 'INCOMPLETE_SIGNUP')
    : undefined;

/**
 * The back end sends no mail for a sign-up that was cut short. Its password keeps the address all the same: whoever no
 * longer knows it could neither sign in nor up.
 */
const isUpToIdentityService = (error: unknown) =>
  getMessage(error).includes('EMAIL_NOT_SENT') ||
  findIncompleteSignUp(error)?.extensions?.providerId === AuthProviderKind.Password;

/** What the user should do instead, where that is known. */
function explain(error: unknown) {
  const message = getMessage(error);
  if (message.includes('WRONG_AUTH_PROVIDER')) return i18n._('Please use your regular login method');
  if (message.includes('USER_NOT_FOUND') || getAuthCode(error) === 'auth/user-not-found') {
    return i18n._('Email not found');
  }
  const incomplete = findIncompleteSignUp(error);
  if (!incomplete) return undefined;

  const text = i18n._("You don't have any account yet, sign up now!");
  const providerId = incomplete.extensions?.providerId;
  if (typeof providerId !== 'string') return text;
  const formattedProviderId = formatFirebaseProviderId(providerId);
  return `${text} ${i18n._('(Signup method: {formattedProviderId})', { formattedProviderId })}`;
}
