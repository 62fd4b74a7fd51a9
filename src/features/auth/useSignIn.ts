/*
 * Connects the login form to the identity service and the back end. Once the service has accepted
 * the user, onFirebaseLogin drops the last user's data, fetches the account and starts the session
 * with it. Whatever it throws goes back to useLoginForm, which turns it into errors on the page.
 */
import { useApolloClient } from '@apollo/client/react';
import { useRoute } from '@react-navigation/native';
import { getAndStoreAdjustAttribution } from '~/analytics/attribution/campaignAttributionStore';
import { attributeCampaignMutation } from '~/analytics/attribution/documents';
import { getAdjustId } from '~/analytics/backEnds/AdjustAnalyticsService';
import { sendChange } from '~/core/client/sendChange';
import { recordSilently } from '~/core/errors/recordSilently';
import type { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { identity } from '~/platform/identity';
import { GET_ME } from './documents';
import { forgetLastUser } from './forgetLastUser';
import { signInWithSocialLoginOnFirebase } from './signInWithSocialLogin';
import { useLoginForm } from './useLoginForm';
import { useStartSession } from './useStartSession';

/** Signs a returning user in. The fields start with what the link that opened the page says. */
export function useSignIn() {
  const client = useApolloClient();
  const startSession = useStartSession();
  // Only the first values count: useLoginForm puts them into its state on mount, and later params
  // don't refill the fields.
  const given: { email?: string; password?: string } = useRoute().params ?? {};

  async function onFirebaseLogin() {
    await forgetLastUser(client);
    // Goes to the server even if the cache has an answer, as the account must be that of the
    // identity just signed in.
    const { data } = await client.query({
      query: GET_ME,
      fetchPolicy: 'network-only',
      context: { ignoreExpiredSession: true, silentErrorHandling: true },
    });
    if (!data?.me) throw new Error('No user');

    // Not waited for: a slow or failed report of the campaign must not hold up the session.
    sendAdjustInfoOnLogin().catch(recordSilently('sendAdjustInfoOnLogin'));
    startSession(data.me);
  }

  /** Which campaign has brought the user back. */
  async function sendAdjustInfoOnLogin() {
    const attribution = await getAndStoreAdjustAttribution();
    const adjustId = await getAdjustId();
    if (!attribution && !adjustId) return;
    const campaignAttribution = { adjustId, ...attribution };
    const context = { ignoreNetworkError: true, silentErrorHandling: true };
    await sendChange(client, attributeCampaignMutation, { campaignAttribution }, { context });
  }

  // The identity functions are handed over detached from their object, so they must work without
  // "this".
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
    // Drops the promise, so a press handler returns nothing. The outcome shows in errors and
    // isLoading.
    createLoginWithSocialLogin: (kind: AuthProviderKind) => void form.createLoginWithSocialLogin(kind)(),
  };
}
