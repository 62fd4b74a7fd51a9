import { useMutation } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { getMessage, withoutAnswer } from '~/features/auth/authErrors';
import { triggerPasswordChangeMutation } from './documents';

/** Has a mail sent with which the user chooses a new password: by the server, else by the fallback. */
export function useTriggerPasswordChange(sendFallbackEmail: () => Promise<void>, onSuccess?: () => void) {
  const { i18n } = useLingui();
  const [triggerPasswordChange] = useMutation(triggerPasswordChangeMutation, {
    context: { alreadyHandledErrors: ['EMAIL_NOT_SENT', 'WRONG_AUTH_PROVIDER'] },
  });

  async function sendEmail() {
    try {
      await triggerPasswordChange();
    } catch (error) {
      if (getMessage(error) !== 'EMAIL_NOT_SENT') throw error;
      await sendFallbackEmail();
    }
  }

  const [onChangePassword, isLoading] = useLoadingCallback(async () => {
    void analytics.logTriggerChangePassword();
    try {
      await sendEmail();
    } catch (error) {
      if (getMessage(error) === 'WRONG_AUTH_PROVIDER') {
        toast.showError(i18n._('Please use your regular login method'));
      } else {
        handleError({
          errorMessageKey: 'UNKNOWN_RETRY',
          record: { error: withoutAnswer(error), context: 'Password change' },
        });
      }
      return;
    }
    toast.showSuccess(i18n._('A reset password email has been sent to your email address.'));
    onSuccess?.();
  });

  return { onChangePassword, isLoading };
}
