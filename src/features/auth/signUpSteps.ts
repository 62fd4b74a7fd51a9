import { AuthProviderKind } from '~/features/user/AuthProviderKind';
import { env } from '~/platform/env';

/** What a sign-up page asks for, and so checks. */
export type SignUpStep = 'gender' | 'firstName' | 'email' | 'password' | 'newsletter';

const SOCIAL: SignUpStep[] = ['gender', 'firstName', 'newsletter'];
const PASSWORD: SignUpStep[] = ['gender', 'firstName', 'email', 'password', 'newsletter'];
/** The gender page, which follows, asks for the rest. */
const PASSWORD_WITHOUT_GENDER: SignUpStep[] = ['firstName', 'email', 'password'];

export const GENDER_PAGE_STEPS: SignUpStep[] = ['gender', 'newsletter'];

export function getStepsForAuthProvider(kind: AuthProviderKind) {
  if (kind !== AuthProviderKind.Password) return SOCIAL;
  return env.remoteConfig.FEATURE_FLAG_SPLIT_SIGNUP_GENDER ? PASSWORD_WITHOUT_GENDER : PASSWORD;
}
