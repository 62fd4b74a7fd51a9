/*
 * Keeps the state of a sign-up page and takes it through a submission. Each change goes to the
 * page's own state and to signupFormValues, from which the next page starts, while the errors sit
 * in an atom that the pages share. A submission runs inside useAuthAttempt, one at a time: it
 * checks the fields that the steps name, then hands createAccount a function that signs in, and
 * shows the errors that come back.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useChange } from '~/core/client/useChange';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import type { Gender } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { identity } from '~/platform/identity';
import type { SignIn, SocialCredential } from '~/platform/identity/types';
import { getAuthCode } from './authErrors';
import { validateEmailMutation } from './documents';
import { EMAIL_REGEX } from './emailRegex';
import type { FormErrors } from './formErrors';
import { signInWithSocialLoginOnFirebase } from './signInWithSocialLogin';
import { useSignUpStateErrors } from './signUpState';
import type { SignUpStep } from './signUpSteps';
import { signupFormValues } from './signupFormValues';
import { useAuthAttempt } from './useAuthAttempt';
import { useCreateAccount } from './useCreateAccount';

type Options = {
  /**
   * Limits what is checked, not what is sent: a name typed on an earlier page goes along from the
   * last one.
   */
  steps: SignUpStep[];
  /** What the social network said when the user chose it. */
  authCredential?: SocialCredential;
  defaultFirstName?: string;
  defaultGender?: Gender;
  /**
   * Also called with an empty object, when the checks or the sign-up find nothing wrong.
   */
  onErrors?: (errors: FormErrors) => void;
};

/** The fields, checks and submission of a sign-up page. What is typed outlives the page, until an account is made. */
export function useAppSignUpForm({ steps, authCredential, defaultFirstName, defaultGender, onErrors }: Options) {
  const [validateEmail] = useChange(validateEmailMutation);
  const createAccount = useCreateAccount();
  const [errors, setSharedErrors] = useSignUpStateErrors();
  // Read once, when the page mounts. An empty default name gives way to what was typed before,
  // whereas a default gender wins over an earlier choice.
  const [values, setValues] = useState(() => ({
    firstName: defaultFirstName || signupFormValues.firstName || '',
    email: signupFormValues.email ?? '',
    password: signupFormValues.password ?? '',
    gender: defaultGender ?? signupFormValues.gender,
    isNewsletterActivated: signupFormValues.isNewsletterActivated ?? false,
  }));
  const { run, isLoading } = useAuthAttempt();
  const [validateForm, isValidating] = useLoadingCallback(validate);

  // Only what the user changes gets into the shared values. A default that is left alone stays in
  // this page's state.
  function change(changed: Partial<typeof values>) {
    Object.assign(signupFormValues, changed);
    setValues(current => ({ ...current, ...changed }));
  }

  function setErrors(found: FormErrors) {
    setSharedErrors(found);
    onErrors?.(found);
  }

  /** Tells whether the form can be sent. An address that the server can't be asked about isn't accepted, nor refused. */
  async function validate(kind: AuthProviderKind) {
    const { firstName, email, password, gender } = values;
    const isPassword = kind === AuthProviderKind.Password;
    const found: FormErrors = {};
    if (steps.includes('gender') && !gender) found.GENDER = i18n._('No gender');
    if (steps.includes('firstName') && !firstName.trim()) found.FIRST_NAME = i18n._('Empty first name');
    // A social provider vouches for the user, so address and password are skipped for it even if
    // the steps name them.
    if (steps.includes('email') && isPassword) {
      if (!email) found.EMAIL = i18n._('Empty email');
      else if (!EMAIL_REGEX.test(email)) found.EMAIL = i18n._('Invalid email');
      else {
        // The server is asked only about an address that has passed the pattern, which spares a
        // request for an obvious mistake.
        const { data } = await validateEmail({ email });
        // Leaves before setErrors, so the errors shown stay as they were.
        if (!data) return false;
        if (!data.validateEmail.isValid) found.EMAIL = i18n._('Invalid email');
      }
    }
    if (steps.includes('password') && isPassword) {
      const passwordError = getPasswordError(password);
      if (passwordError) found.PASSWORD = passwordError;
    }
    // Runs on success as well, which clears the errors of the attempt before.
    setErrors(found);
    return Object.keys(found).length === 0;
  }

  const submit = (kind: AuthProviderKind, signIn: () => Promise<SignIn>) =>
    run(async () => {
      // Errors may stand above what the keyboard leaves in sight.
      Keyboard.dismiss();
      if (!(await validate(kind))) return;
      // These are the values of the render that made this handler, the same ones that validate has
      // read. If the user types on while the server answers, nothing unchecked is sent.
      const { firstName, gender, isNewsletterActivated } = values;
      setErrors(await createAccount({ signIn, kind, firstName, gender, isNewsletterActivated }));
    });

  return {
    ...values,
    errors,
    isLoading: isLoading || isValidating,
    validateForm,
    setFirstName: (firstName: string) => change({ firstName }),
    setEmail: (email: string) => change({ email }),
    setPassword: (password: string) => change({ password }),
    setGender: (gender: Gender) => change({ gender }),
    onNewsletterCheckboxValueChange: () => change({ isNewsletterActivated: !values.isNewsletterActivated }),
    submitEmailPasswordForm: () =>
      submit(AuthProviderKind.Password, () => findOrCreateUserOnFirebase(values.email, values.password)),
    // Makes the press handler for one provider. Without an authCredential the user is sent to the
    // provider at this point.
    createSignUpWithSocialLogin: (kind: AuthProviderKind) => () =>
      submit(kind, () => signInWithSocialLoginOnFirebase(kind, { credential: authCredential })),
  };
}

/** An earlier attempt may have made the identity and failed after that. */
async function findOrCreateUserOnFirebase(email: string, password: string) {
  try {
    return await identity.signUpWithPassword(email, password);
  } catch (error) {
    // If this fails too, createAccount gets its error instead of the first one.
    if (getAuthCode(error) === 'auth/email-already-in-use') return identity.signInWithPassword(email, password);
    throw error;
  }
}

/**
 * Gives the message to show, or undefined for a password that will do: seven characters are too
 * few, eight pass.
 */
export function getPasswordError(password: string) {
  if (!password) return i18n._('Empty password');
  return password.length < 8 ? i18n._('Min 8 characters error') : undefined;
}
