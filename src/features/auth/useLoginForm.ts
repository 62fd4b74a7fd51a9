/*
 * Takes a sign-in from the fields to its outcome, with the services passed in by the caller. An
 * attempt first reaches the identity service; somebody without an account is refused there, and
 * for the others onFirebaseLogin has to succeed before the login is logged. Failures end as errors
 * in the hook's state, and useAuthAttempt keeps a second attempt from starting meanwhile.
 */
import { useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { i18n } from '~/core/translations/i18n';
import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import type { SignIn } from '~/platform/identity/types';
import { getMessage, withoutAnswer } from './authErrors';
import { EMAIL_REGEX } from './emailRegex';
import type { FormErrors } from './formErrors';
import { handleAuthError } from './handleAuthError';
import { useAuthAttempt } from './useAuthAttempt';

type Options = {
  /** An existing account has signed in. What fails in here counts as a failed sign-in. */
  onFirebaseLogin: () => Promise<void>;
  signInWithEmailAndPassword: (email: string, password: string) => Promise<SignIn>;
  signInWithSocialLogin: (kind: AuthProviderKind) => Promise<SignIn>;
  fetchSignInMethodsForEmail: (email: string) => Promise<string[]>;
  deleteCurrentFirebaseUser: () => Promise<void>;
  initialEmail?: string;
  initialPassword?: string;
};

/** The fields, errors and course of a sign-in, whoever carries it out. */
export function useLoginForm({
  onFirebaseLogin,
  signInWithEmailAndPassword,
  signInWithSocialLogin,
  fetchSignInMethodsForEmail,
  deleteCurrentFirebaseUser,
  initialEmail = '',
  initialPassword = '',
}: Options) {
  const [email, setEmail] = useState(initialEmail);
  const [password, setPassword] = useState(initialPassword);
  const [errors, setErrors] = useState<FormErrors>({});
  const { run, isLoading } = useAuthAttempt();

  const login = (attempt: () => Promise<SignIn>, method: AuthProviderKind) =>
    run(async () => {
      try {
        // A new identity means that nobody has signed up with it, so there is no account to open.
        const { isNewUser } = await attempt();
        if (isNewUser) return await refuseNewcomer(method);
        await onFirebaseLogin();
        // Logged only once the whole sign-in has worked, and not waited for.
        void analytics.logLogin({ method });
      } catch (error) {
        // An identity can be older and still lack an account, as when a sign-up broke off halfway.
        // It gets the same refusal as a new one.
        if (getMessage(error).includes('INCOMPLETE_SIGNUP')) return refuseNewcomer(method);
        setErrors(await handleAuthError(error, { context: 'Login', fetchSignInMethodsForEmail }));
      }
    });

  /** The identity service makes an identity for anybody who comes with a social account. */
  async function refuseNewcomer(method: AuthProviderKind) {
    void analytics.logLoginWithoutAccount(method);
    try {
      // If it stayed, the next attempt would no longer report it as new. A failed deletion is
      // recorded, and the user gets the message all the same.
      await deleteCurrentFirebaseUser();
    } catch (error) {
      errorReporting.recordError(withoutAnswer(error), {
        context: 'Deleting current firebase user after incomplete signup',
      });
    }
    setErrors({ GLOBAL: i18n._("You don't have any account yet, sign up now!") });
  }

  async function submitEmailPasswordForm() {
    // Checked before the attempt starts, so a bad field neither sets isLoading nor sends anything.
    const found = validate(email, password);
    if (Object.keys(found).length > 0) setErrors(found);
    else await login(() => signInWithEmailAndPassword(email, password), AuthProviderKind.Password);
  }

  // Makes the press handler for one provider. There are no fields to check, so the old errors are
  // cleared right away.
  const createLoginWithSocialLogin = (kind: AuthProviderKind) => () => {
    setErrors({});
    return login(() => signInWithSocialLogin(kind), kind);
  };

  return {
    errors,
    email,
    setEmail,
    password,
    setPassword,
    isLoading,
    submitEmailPasswordForm,
    createLoginWithSocialLogin,
  };
}

/**
 * A field that passes adds no key, so an empty object means that the form can be sent.
 */
function validate(email: string, password: string): FormErrors {
  return {
    ...(!EMAIL_REGEX.test(email) && { EMAIL: email ? i18n._('Invalid email') : i18n._('Empty email') }),
    ...(!password && { PASSWORD: i18n._('Empty password') }),
  };
}
