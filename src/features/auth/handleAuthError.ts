import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import { errorReporting } from '~/core/errors/errorReporting';
import { i18n } from '~/core/translations/i18n';
import { getAuthCode, getEmail, getMessage, withoutAnswer } from './authErrors';
import { formatFirebaseProviderId } from './formatFirebaseProviderId';
import type { FormErrors } from './formErrors';

type Context = 'Login' | 'Sign up';

type Options = {
  context: Context;
  fetchSignInMethodsForEmail: (email: string) => Promise<string[]>;
  deleteCurrentFirebaseUser?: () => Promise<void>;
};

/** What the user can do about each refusal of the identity service. */
const textsByCode: Partial<Record<string, (context: Context) => FormErrors>> = {
  'auth/user-not-found': () => ({ EMAIL: i18n._('Email not found') }),
  'auth/too-many-requests': context =>
    context === 'Login'
      ? {
          GLOBAL: i18n._(
            'Too many login attempts, this device has been blocked temporarily. Please try again later or reset your password.',
          ),
        }
      : {},
  'auth/wrong-password': context => ({
    ...(context === 'Sign up' && { EMAIL: i18n._('Email already used') }),
    PASSWORD: i18n._('Wrong credentials'),
  }),
};

/** Turns any failure of signing in or up into messages for the form. None when the user has simply changed their mind. */
export async function handleAuthError(error: unknown, options: Options): Promise<FormErrors> {
  const { context, deleteCurrentFirebaseUser } = options;
  const code = getAuthCode(error);
  const message = getMessage(error);
  if (code === 'auth/popup-closed-by-user' || message === 'CANCELED') return {};
  if (code === 'auth/account-exists-with-different-credential') {
    return { GLOBAL: await explainOtherMethods(getEmail(error), options) };
  }

  const errors = textsByCode[code]?.(context) ?? {};
  if (message.includes('MISSING_EMAIL_IN_USER')) {
    errors.GLOBAL = i18n._('We need your email address: allow access to it, or sign up with your email');
  }
  if (isForbiddenEmail(error)) {
    errors.EMAIL = i18n._('Forbidden email');
    void deleteCurrentFirebaseUser?.().catch(() => {});
  }

  if (Object.keys(errors).length === 0) {
    errorReporting.recordError(withoutAnswer(error), { context });
    errors.GLOBAL = i18n._('An unknown error occurred, please try again later.');
  }
  return errors;
}

async function explainOtherMethods(email: string, { fetchSignInMethodsForEmail }: Options) {
  const text = i18n._('Email already used, please login with your existing login method');
  if (!email) return text;
  try {
    const methods = await fetchSignInMethodsForEmail(email);
    if (methods.length === 0) return text;
    return i18n._('Email already used, please login with your existing login methods: {formattedLoginMethods}', {
      formattedLoginMethods: methods.map(formatFirebaseProviderId).join(', '),
    });
  } catch (error) {
    console.warn('The login methods of an address could not be read', getAuthCode(error));
    return text;
  }
}

/** Test environments let chosen addresses in only. */
const isForbiddenEmail = (error: unknown) =>
  CombinedGraphQLErrors.is(error) &&
  ServerError.is(error.cause) &&
  error.errors[0]?.message === 'This email has not been allowed on this environment';
