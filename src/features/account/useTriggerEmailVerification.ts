import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { isHandledByCaller } from '~/core/client/serverErrors';
import { useChange } from '~/core/client/useChange';
import { getStringError } from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { i18n } from '~/core/translations/i18n';
import { TRIGGER_EMAIL_VERIFICATION } from './documents';

const TOO_MANY_ATTEMPTS = 'TOO_MANY_ATTEMPTS_TRY_LATER';

/** Long enough to read where to look for the mail. */
const TOAST_DURATION = 30_000;

/** Has a mail sent whose link verifies the address. */
export function useTriggerEmailVerification() {
  const [triggerEmailVerification] = useChange(TRIGGER_EMAIL_VERIFICATION, {
    context: { alreadyHandledErrors: [TOO_MANY_ATTEMPTS] },
  });
  const [triggered, setTriggered] = useState(false);

  const [trigger, isTriggering] = useLoadingCallback(async () => {
    setTriggered(true);
    void analytics.logEmailVerificationButtonClick();
    const { data, error } = await triggerEmailVerification();
    if (CombinedGraphQLErrors.is(error) && isHandledByCaller(error.errors[0], [TOO_MANY_ATTEMPTS])) {
      toast.showError(getStringError(TOO_MANY_ATTEMPTS));
    }
    if (!data) return;
    const sentEmail = data.triggerEmailVerification.user.email || i18n._('your e-mail address');
    toast.showSuccess(
      i18n._(
        "An email was just sent to {sentEmail}, please click the link inside. Check your spams if needed. If you don't receive it, check that your email address is the correct one and contact support.",
        { sentEmail },
      ),
      { duration: TOAST_DURATION },
    );
  });

  return { trigger, isTriggering, triggered };
}
