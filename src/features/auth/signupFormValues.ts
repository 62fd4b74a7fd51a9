import type { Gender } from '~/core/schemaEnums';

type SignupFormValues = {
  firstName?: string;
  email?: string;
  password?: string;
  gender?: Gender;
  isNewsletterActivated?: boolean;
};

/**
 * What has been typed into the sign-up pages, for the next page and for a second visit. It holds a password, so it must
 * stay in memory.
 */
export const signupFormValues: SignupFormValues = {};

export function resetSignupFormValues() {
  for (const name of Object.keys(signupFormValues)) Reflect.deleteProperty(signupFormValues, name);
}
