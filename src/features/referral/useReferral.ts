import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { i18n } from '~/core/translations/i18n';
import { share } from '~/platform/share';
import { GET_MY_REFERRAL_CODE, JOIN_REFERRAL_PROGRAM_MUTATION } from './documents';

const CONTEXT = 'When joining referral program';

/** Shares the link with which friends sign up. The first share joins the program. */
export function useReferral() {
  const { WEB_URL } = useEnvironmentContext();
  const navigation = useNavigation();
  const { data, loading, error, refetch } = useQuery(GET_MY_REFERRAL_CODE, { fetchPolicy: 'cache-first' });
  const [joinReferralProgram] = useChange(JOIN_REFERRAL_PROGRAM_MUTATION);

  const [getCode, isSharingReferralLink] = useLoadingCallback(async () => {
    if (data?.me?.referralCode) return data.me.referralCode;
    const answer = await joinReferralProgram();
    if (!answer.data) return undefined;
    const code = answer.data.joinReferralProgram.user.referralCode;
    if (!code) handleError({ record: { error: new Error('No referral code'), context: CONTEXT } });
    return code;
  });

  async function onShareCode() {
    const code = await getCode();
    if (!code || !navigation.isFocused()) return;
    const message = `${WEB_URL}/referral-invitation?referralCode=${encodeURIComponent(code)}`;
    try {
      const { isShared, isCopied } = await share.open({ title: i18n._('Referral link'), message });
      if (isCopied) toast.showSuccess(i18n._('The link is in your clipboard'));
      if (isShared) void analytics.logShareReferralLink();
    } catch (shareError) {
      handleError({ record: { error: shareError, context: 'Sharing the referral link' } });
    }
  }

  return { onShareCode, loading, refetch, error, isSharingReferralLink };
}
