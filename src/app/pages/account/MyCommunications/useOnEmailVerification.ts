import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';
import { i18n } from '~/core/translations/i18n';
import { ON_EMAIL_VERIFICATION } from '~/features/account/documents';

/** Tells the server once that the user comes from the link of the verification mail. It finds out whether that is true. */
export function useOnEmailVerification(verifiedEmail: string | undefined) {
  const navigation = useNavigation();
  const [tellServer, { isLoading }] = useChange(ON_EMAIL_VERIFICATION);
  const hasTold = useRef(false);

  const onArrival = useEffectEvent(async (isVerified: boolean) => {
    if (!isVerified || hasTold.current) return;
    hasTold.current = true;
    const { data } = await tellServer();
    if (!data?.onEmailVerification.user.isEmailVerified) return;
    void analytics.logEmailVerificationSuccess();
    toast.showSuccess(i18n._('Thanks, your email is now verified!'));
    // Or the page would say thanks again after a reload.
    navigation.setParams({ verifiedEmail: undefined });
  });
  useFocusedAndActiveEffect(
    useCallback(() => {
      void onArrival(!!verifiedEmail);
    }, [verifiedEmail]),
  );

  return { isLoading };
}
