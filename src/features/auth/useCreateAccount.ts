import { useApolloClient } from '@apollo/client/react';
import { useDispatch } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { getAndStoreAdjustAttribution } from '~/analytics/attribution/campaignAttributionStore';
import { getAdjustId } from '~/analytics/backEnds/AdjustAnalyticsService';
import { recordSilently } from '~/core/errors/recordSilently';
import type { VariablesOf } from '~/core/graphql';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { type Gender, Locale } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { type SignedInUser, setUser } from '~/core/userActions';
import type { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { setIsFollowingPostSignUpOnboarding } from '~/features/user/userSlice';
import { useRedirectAfterAuthentication } from '~/navigation/firstScreen/RedirectAfterAuthentication';
import { timeZone } from '~/platform/device/timeZone';
import { identity } from '~/platform/identity';
import type { SignIn } from '~/platform/identity/types';
import { storage } from '~/platform/storage';
import { getMessage } from './authErrors';
import { CREATEDAT_QUERY, createUserMutation, GET_ME } from './documents';
import { forgetLastUser } from './forgetLastUser';
import type { FormErrors } from './formErrors';
import { handleAuthError } from './handleAuthError';
import { rememberLogin } from './rememberLogin';
import { useResetSignUpState } from './signUpState';
import { resetSignupFormValues } from './signupFormValues';

type UserInput = VariablesOf<typeof createUserMutation>['userInput'];

type NewAccount = {
  /** Signs in to the identity service, which makes the identity if need be. */
  signIn: () => Promise<SignIn>;
  kind: AuthProviderKind;
  firstName: string;
  gender?: Gender;
  isNewsletterActivated: boolean;
};

/** Gives the function that signs a new user up. It answers with the form's errors; without any, the user is signed in. */
export function useCreateAccount() {
  const client = useApolloClient();
  const dispatch = useDispatch();
  const redirect = useRedirectAfterAuthentication();
  const resetSignUpState = useResetSignUpState();

  async function createAccount({ signIn, kind, ...details }: NewAccount): Promise<FormErrors> {
    try {
      const { user } = await signIn();
      if (!user.email) {
        await discardIdentity();
        throw new Error('MISSING_EMAIL_IN_USER');
      }
      await forgetLastUser(client);
      const created = await register(details);
      await analytics
        .logSignUpSuccess({ authProvider: kind, isNewsletterActivated: details.isNewsletterActivated })
        .catch(() => {});
      await complete(created);
      return {};
    } catch (error) {
      return handleAuthError(error, {
        context: 'Sign up',
        fetchSignInMethodsForEmail: identity.fetchSignInMethods,
        deleteCurrentFirebaseUser: identity.deleteCurrentUser,
        additionalErrorHandler: answerServer,
      });
    }
  }

  async function register({ firstName, gender, isNewsletterActivated }: Omit<NewAccount, 'signIn' | 'kind'>) {
    const userInput: UserInput = {
      ...(firstName && { firstName }),
      ...(gender && { gender }),
      isNewsletterActivated,
      locale: getQRNLocaleFromI18nLocale(i18n.locale),
      timezone: getSafeTimezone(),
      campaignAttribution: await getAttribution(),
    };
    const { data } = await client.mutate({
      mutation: createUserMutation,
      variables: { userInput },
      context: { alreadyHandledErrors: ['USER_ALREADY_EXISTS', 'INVALID_REFERRAL_CODE'] },
      update(cache, { data: created }) {
        const { id, createdAt } = created?.createUser ?? {};
        if (id && createdAt) {
          cache.writeQuery({ query: CREATEDAT_QUERY, data: { me: { __typename: 'User', id, createdAt } } });
        }
      },
    });
    return data?.createUser;
  }

  async function answerServer(errors: FormErrors, error: unknown) {
    const message = getMessage(error);
    if (message.includes('USER_ALREADY_EXISTS')) {
      await complete();
      return true;
    }
    if (!message.includes('INVALID_REFERRAL_CODE')) return false;
    await discardIdentity();
    errors.GLOBAL = i18n._('The referral link you used was invalid. Resend the form to signup without');
    return true;
  }

  /** The order matters: whoever is in the store is signed in, and the first screen depends on the onboarding. */
  async function complete(created?: SignedInUser) {
    const user = created ?? (await client.query({ query: GET_ME, fetchPolicy: 'network-only' })).data?.me;
    if (!user) throw new Error('No user');

    resetSignupFormValues();
    resetSignUpState();
    await storage
      .setItem(AsyncStorageKey.shouldLogFirstSeenMySpace, 'true')
      .catch(recordSilently('Setting shouldLogFirstSeenMySpace'));
    rememberLogin();
    dispatch(setIsFollowingPostSignUpOnboarding(true));
    dispatch(setUser(user));
    redirect();
  }

  return createAccount;
}

/** What is left of it makes no difference: the next attempt finds it. */
const discardIdentity = () => identity.deleteCurrentUser().catch(() => {});

async function getAttribution() {
  const attribution = await getAndStoreAdjustAttribution();
  const adjustId = await getAdjustId();
  return attribution || adjustId ? { adjustId, ...attribution } : undefined;
}

export const getQRNLocaleFromI18nLocale = (locale: string) => (locale === 'en' ? Locale.En : Locale.Fr);

function getSafeTimezone() {
  try {
    return timeZone();
  } catch {
    return undefined;
  }
}
