import { useNavigation } from '@react-navigation/native';
import { analytics } from '~/analytics/analytics';
import { handleError } from '~/core/errors/handleError';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { env } from '~/platform/env';
import { getMessage, withoutAnswer } from './authErrors';
import { signInWithSocialLogin } from './signInWithSocialLogin';
import { useAuthAttempt } from './useAuthAttempt';

/** The choice of how to sign up. A social network is asked first, since it may know the user's name. */
export function useSignUp() {
  const navigation = useNavigation();
  const { run, isLoading } = useAuthAttempt();

  async function choose(authProviderKind: AuthProviderKind) {
    void analytics.logChooseSignupAuthProvider(authProviderKind);
    if (authProviderKind === AuthProviderKind.Password) {
      navigation.navigate('SignUpForm', { authProviderKind });
      return;
    }

    const answer = await askProvider(authProviderKind);
    if (!answer || !navigation.isFocused()) return;
    const firstName = answer.userInfo?.firstName;
    const params = { authProviderKind, authCredential: answer.authCredential };
    if (env.remoteConfig.FEATURE_FLAG_SPLIT_SIGNUP_GENDER && firstName) {
      navigation.navigate('SignUpGenderForm', { ...params, firstName });
    } else {
      navigation.navigate('SignUpForm', { ...params, firstName });
    }
  }

  const onClickAuthProvider = (kind: AuthProviderKind) => void run(() => choose(kind));

  return {
    onClickAuthProvider,
    onClickPasswordProvider: () => onClickAuthProvider(AuthProviderKind.Password),
    isLoading,
  };
}

/** Nothing when the user has changed their mind, or when it failed and they know it. */
async function askProvider(kind: AuthProviderKind) {
  try {
    return await signInWithSocialLogin(kind);
  } catch (error) {
    if (getMessage(error) !== 'CANCELED') {
      handleError({ record: { error: withoutAnswer(error), context: 'Sign in with social login during signup' } });
    }
    return undefined;
  }
}
