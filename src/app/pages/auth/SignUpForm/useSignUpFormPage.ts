/*
 * Fills the sign-up form from the route's params and decides where an e-mail sign-up goes on
 * submit. By the remote flag, either the form's own submit runs, or the fields are validated and
 * the gender page opens.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { getStepsForAuthProvider } from '~/features/auth/signUpSteps';
import { toProviderKind } from '~/features/auth/toProviderKind';
import { useAppSignUpForm } from '~/features/auth/useAppSignUpForm';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import type { ScreenProps } from '~/navigation/routes';
import { env } from '~/platform/env';

type Route = ScreenProps<'SignUpForm'>['route'];

export function useSignUpFormPage() {
  const navigation = useNavigation();
  const { params } = useRoute<Route>();
  const providerKind = toProviderKind(params?.authProviderKind);
  const form = useAppSignUpForm({
    steps: getStepsForAuthProvider(providerKind),
    authCredential: params?.authCredential,
    defaultFirstName: params?.firstName,
    defaultGender: params?.gender,
  });

  /** The gender page creates the account; the address and password reach it through the shared values. */
  async function goOnToGender() {
    const isValid = await form.validateForm(AuthProviderKind.Password);
    // The user may have gone back while the server was asked.
    if (!isValid || !navigation.isFocused()) return;
    // Only the name and the provider go into the params, which keeps the password out of the
    // navigation state.
    navigation.navigate('SignUpGenderForm', { firstName: form.firstName, authProviderKind: providerKind });
  }

  const submitEmailPasswordForm = () =>
    env.remoteConfig.FEATURE_FLAG_SPLIT_SIGNUP_GENDER ? goOnToGender() : form.submitEmailPasswordForm();

  // The new submit must stand after the spread: before it, form's own would win and the gender
  // page would never open.
  return { ...form, submitEmailPasswordForm, providerKind };
}

export type SignUpFormValues = ReturnType<typeof useSignUpFormPage>;
