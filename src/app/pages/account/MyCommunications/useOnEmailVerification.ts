/*
 * Sends one mutation per link object, and thanks the user only when the answer says that the
 * address is verified. The effect runs on focus, on the app's return and when `link` changes;
 * `toldLink` holds the object already reported, so that those reruns don't report it twice.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { isWithoutAnswer } from '~/core/client/storedRequests';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';
import { i18n } from '~/core/translations/i18n';
import { ON_EMAIL_VERIFICATION } from '~/features/account/documents';

/** Tells the server once of each verification link that the user follows. It finds out whether that is true. */
export function useOnEmailVerification(link: { verifiedEmail?: string } | undefined) {
  const navigation = useNavigation();
  const [tellServer, { isLoading }] = useChange(ON_EMAIL_VERIFICATION);
  const toldLink = useRef<typeof link>(undefined);

  const onArrival = useEffectEvent(async (arrived: typeof link) => {
    if (!arrived?.verifiedEmail || toldLink.current === arrived) return;
    toldLink.current = arrived;
    const { data, error } = await tellServer();
    // A request without an answer may be sent again on the next run; a refused one isn't. The
    // comparison keeps a late failure from clearing the mark of a newer link that arrived
    // meanwhile.
    if (isWithoutAnswer(error) && toldLink.current === arrived) toldLink.current = undefined;
    if (!data?.onEmailVerification.user.isEmailVerified) return;
    void analytics.logEmailVerificationSuccess();
    toast.showSuccess(i18n._('Thanks, your email is now verified!'));
    // Or the page would say thanks again after a reload.
    navigation.setParams({ verifiedEmail: undefined });
  });
  useFocusedAndActiveEffect(
    useCallback(() => {
      void onArrival(link);
    }, [link]),
  );

  return { isLoading };
}
