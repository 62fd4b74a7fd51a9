import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { analytics } from '~/analytics/analytics';
import { toast } from '~/core/errors/toast';
import { useOneAtATime } from '~/core/hooks/useOneAtATime';
import { i18n } from '~/core/translations/i18n';
import { getAuthCode, getMessage } from './authErrors';
import { triggerPasswordResetMutation } from './documents';
import { formatFirebaseProviderId } from './formatFirebaseProviderId';
import { reportFailure } from './reportFailure';

/** Has the back end send a reset mail or, when it can't, the given function. Tells the user how it went. */
export function useTriggerPasswordReset(sendFallbackResetEmail: () => Promise<unknown>, onSuccess?: () => void) {
  const client = useApolloClient();
  const { run, isLoading } = useOneAtATime();

  async function sendEmail(email: string) {
    try {
      await client.mutate({
        mutation: triggerPasswordResetMutation,
        variables: { email },
        context: {
          alreadyHandledErrors: ['EMAIL_NOT_SENT', 'WRONG_AUTH_PROVIDER', 'USER_NOT_FOUND', 'INCOMPLETE_SIGNUP'],
        },
      });
    } catch (error) {
      if (!getMessage(error).includes('EMAIL_NOT_SENT')) throw error;
      await sendFallbackResetEmail();
    }
  }

  const resetPassword = (email: string) =>
    run(async () => {
      void analytics.logTriggerResetPassword();
      try {
        await sendEmail(email);
        toast.showSuccess(i18n._('A reset password email has been sent to your email address.'));
        onSuccess?.();
      } catch (error) {
        const text = explain(error);
        if (text) toast.showError(text);
        else reportFailure(error, 'Resetting password');
      }
    });

  return { resetPassword, isLoading };
}

/** What the user should do instead, where that is known. */
export function explain(error: unknown) {
  const message = getMessage(error);
  if (message.includes('WRONG_AUTH_PROVIDER')) return i18n._('Please use your regular login method');
  if (message.includes('USER_NOT_FOUND') || getAuthCode(error) === 'auth/user-not-found') {
    return i18n._('Email not found');
  }
  const incomplete =
    CombinedGraphQLErrors.is(error) && error.errors.find(({ extensions }) => extensions?.code === 'INCOMPLETE_SIGNUP');
  if (!incomplete) return undefined;

  const text = i18n._("You don't have any account yet, sign up now!");
  const providerId = incomplete.extensions?.providerId;
  if (typeof providerId !== 'string') return text;
  const formattedProviderId = formatFirebaseProviderId(providerId);
  return `${text} ${i18n._('(Signup method: {formattedProviderId})', { formattedProviderId })}`;
}
