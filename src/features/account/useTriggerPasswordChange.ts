import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { getMessage, withoutAnswer } from '~/features/auth/authErrors';
import { triggerPasswordChangeMutation } from './documents';

/** Has a mail sent with which the user chooses a new password: by the server, else by the fallback. */
export function useTriggerPasswordChange(sendFallbackEmail: () => Promise<void>, onSuccess?: () => void) {
  const { i18n } = useLingui();
  const [triggerPasswordChange] = useChange(triggerPasswordChangeMutation, {
    context: { alreadyHandledErrors: ['EMAIL_NOT_SENT', 'WRONG_AUTH_PROVIDER'] },
  });

  const [onChangePassword, isLoading] = useLoadingCallback(async () => {
    void analytics.logTriggerChangePassword();
    const { data, error } = await triggerPasswordChange();
    const refusal = getMessage(error);
    if (refusal === 'WRONG_AUTH_PROVIDER') toast.showError(i18n._('Please use your regular login method'));
    const isSent = data !== undefined || (refusal === 'EMAIL_NOT_SENT' && (await trySending(sendFallbackEmail)));
    if (!isSent) return;
    toast.showSuccess(i18n._('A reset password email has been sent to your email address.'));
    onSuccess?.();
  });

  return { onChangePassword, isLoading };
}

async function trySending(sendEmail: () => Promise<void>) {
  try {
    await sendEmail();
    return true;
  } catch (error) {
    handleError({
      errorMessageKey: 'UNKNOWN_RETRY',
      record: { error: withoutAnswer(error), context: 'Password change' },
    });
    return false;
  }
}
