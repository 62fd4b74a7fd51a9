/*
 * Turns a sign-in to the identity service into an account on the back end and starts its session.
 * The order matters: the identity comes first, then the last user's data is dropped, the account
 * is made or looked up, the flags for the first screens are set, and the session starts last. Each
 * call remembers whether its own sign-in made the identity, since only such an identity may be
 * deleted when the sign-up fails. Thrown errors go through handleAuthError, whose answer becomes
 * the form's errors.
 */
import { useApolloClient } from '@apollo/client/react';
import { useDispatch } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { getAndStoreAdjustAttribution } from '~/analytics/attribution/campaignAttributionStore';
import { getAdjustId } from '~/analytics/backEnds/AdjustAnalyticsService';
import { useChange } from '~/core/client/useChange';
import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { type Gender, Locale } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import type { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { setIsFollowingPostSignUpOnboarding } from '~/features/user/userSlice';
import { timeZone } from '~/platform/device/timeZone';
import { identity } from '~/platform/identity';
import type { SignIn } from '~/platform/identity/types';
import { storage } from '~/platform/storage';
import { getMessage } from './authErrors';
import { CREATEDAT_QUERY, createUserMutation, GET_ME } from './documents';
import { forgetLastUser } from './forgetLastUser';
import type { FormErrors } from './formErrors';
import { handleAuthError } from './handleAuthError';
import { useStartSession } from './useStartSession';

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
  const startSession = useStartSession();
  const [createUser] = useChange(createUserMutation, {
    context: { alreadyHandledErrors: ['USER_ALREADY_EXISTS', 'INVALID_REFERRAL_CODE'] },
    update(cache, { createUser: { id, createdAt } }) {
      cache.writeQuery({ query: CREATEDAT_QUERY, data: { me: { __typename: 'User', id, createdAt } } });
    },
  });

  return async ({ signIn, kind, ...details }: NewAccount): Promise<FormErrors> => {
    // Stays false until signIn has answered, so a failed sign-in deletes nothing.
    let isNewIdentity = false;
    /** An older one may have an account. What is left of a new one makes no difference: the next attempt finds it. */
    const discardIdentity = async () => {
      if (isNewIdentity) await identity.deleteCurrentUser().catch(() => {});
    };

    try {
      const { user, isNewUser } = await signIn();
      isNewIdentity = isNewUser;
      // No account is made without an address. The throw leads to the catch below, like any other
      // failure.
      if (!user.email) {
        await discardIdentity();
        throw new Error('MISSING_EMAIL_IN_USER');
      }
      // Has to come before createUser, whose update writes the new user to the cache: dropping the
      // old data later could take the new user with it.
      await forgetLastUser(client);
      // The error comes back as a value. A bad referral code ends the attempt, an existing account
      // lets it go on as a sign-in, and anything else is thrown.
      const { data, error } = await createUser({ userInput: await describe(details) });
      if (getMessage(error).includes('INVALID_REFERRAL_CODE')) {
        await discardIdentity();
        return { GLOBAL: i18n._('The referral link you used was invalid. Resend the form to signup without') };
      }
      const isKnown = getMessage(error).includes('USER_ALREADY_EXISTS');
      if (error && !isKnown) throw error;

      // The existing account is fetched past the cache and stays as it is: the name and gender
      // from the form aren't applied to it.
      const me = isKnown
        ? (await client.query({ query: GET_ME, fetchPolicy: 'network-only' })).data?.me
        : data?.createUser;
      if (!me) throw new Error('No user');
      // Only a new account counts as a sign-up, and a failure to log it doesn't stop the user.
      if (!isKnown) {
        await analytics
          .logSignUpSuccess({ authProvider: kind, isNewsletterActivated: details.isNewsletterActivated })
          .catch(() => {});
      }
      await storage
        .setItem(AsyncStorageKey.shouldLogFirstSeenMySpace, 'true')
        .catch(recordSilently('Setting shouldLogFirstSeenMySpace'));
      // The first screen depends on it.
      dispatch(setIsFollowingPostSignUpOnboarding(true));
      startSession(me);
      return {};
    } catch (error) {
      // Gets discardIdentity rather than the plain deletion, so that an identity from before this
      // attempt survives.
      return handleAuthError(error, {
        context: 'Sign up',
        fetchSignInMethodsForEmail: identity.fetchSignInMethods,
        deleteCurrentFirebaseUser: discardIdentity,
      });
    }
  };
}

/**
 * Leaves out an empty name or a missing gender instead of sending it blank.
 */
async function describe({ firstName, gender, isNewsletterActivated }: Omit<NewAccount, 'signIn' | 'kind'>) {
  return {
    ...(firstName && { firstName }),
    ...(gender && { gender }),
    isNewsletterActivated,
    locale: getQRNLocaleFromI18nLocale(i18n.locale),
    timezone: getSafeTimezone(),
    campaignAttribution: await getAttribution(),
  };
}

async function getAttribution() {
  const attribution = await getAndStoreAdjustAttribution();
  const adjustId = await getAdjustId();
  // With an id but no attribution the result holds just adjustId; with neither it is undefined.
  // The attribution is spread last, so its fields win.
  return attribution || adjustId ? { adjustId, ...attribution } : undefined;
}

/**
 * Matches "en" exactly: any other value, "en-GB" included, gives French.
 */
export const getQRNLocaleFromI18nLocale = (locale: string) => (locale === 'en' ? Locale.En : Locale.Fr);

/**
 * A device that can't name its time zone can still sign up, without one.
 */
function getSafeTimezone() {
  try {
    return timeZone();
  } catch {
    return undefined;
  }
}
