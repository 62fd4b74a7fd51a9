import { useApolloClient } from '@apollo/client/react';
import { useRoute } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { getAndStoreAdjustAttribution } from '~/analytics/attribution/campaignAttributionStore';
import { attributeCampaignMutation } from '~/analytics/attribution/documents';
import { getAdjustId } from '~/analytics/backEnds/AdjustAnalyticsService';
import { recordSilently } from '~/core/errors/recordSilently';
import { setUser } from '~/core/userActions';
import type { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { useRedirectAfterAuthentication } from '~/navigation/firstScreen/RedirectAfterAuthentication';
import { identity } from '~/platform/identity';
import { GET_ME } from './documents';
import { forgetLastUser } from './forgetLastUser';
import { rememberLogin } from './rememberLogin';
import { signInWithSocialLoginOnFirebase } from './signInWithSocialLogin';
import { useLoginForm } from './useLoginForm';

/** Signs a returning user in. The fields start with what the link that opened the page says. */
export function useSignIn() {
  const client = useApolloClient();
  const dispatch = useDispatch();
  const redirect = useRedirectAfterAuthentication();
  const given: { email?: string; password?: string } = useRoute().params ?? {};

  async function onFirebaseLogin() {
    await forgetLastUser(client);
    const { data } = await client.query({
      query: GET_ME,
      fetchPolicy: 'network-only',
      context: { ignoreExpiredSession: true, silentErrorHandling: true },
    });
    if (!data?.me) throw new Error('No user');

    sendAdjustInfoOnLogin().catch(recordSilently('sendAdjustInfoOnLogin'));
    rememberLogin();
    dispatch(setUser(data.me));
    redirect();
  }

  /** Which campaign has brought the user back. */
  async function sendAdjustInfoOnLogin() {
    const attribution = await getAndStoreAdjustAttribution();
    const adjustId = await getAdjustId();
    if (!attribution && !adjustId) return;
    await client.mutate({
      mutation: attributeCampaignMutation,
      variables: { campaignAttribution: { adjustId, ...attribution } },
      context: { ignoreNetworkError: true, silentErrorHandling: true },
    });
  }

  const form = useLoginForm({
    onFirebaseLogin,
    signInWithEmailAndPassword: identity.signInWithPassword,
    signInWithSocialLogin: signInWithSocialLoginOnFirebase,
    fetchSignInMethodsForEmail: identity.fetchSignInMethods,
    deleteCurrentFirebaseUser: identity.deleteCurrentUser,
    initialEmail: given.email,
    initialPassword: given.password,
  });
  return {
    ...form,
    createLoginWithSocialLogin: (kind: AuthProviderKind) => void form.createLoginWithSocialLogin(kind)(),
  };
}
