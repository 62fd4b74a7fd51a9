import { atom, useAtom, useSetAtom } from 'jotai';
import { useCallback } from 'react';
import type { FormErrors } from './formErrors';
import { resetSignupFormValues } from './signupFormValues';

/** The errors of the last attempt in this run of the app, which every sign-up page shows. */
const signUpStateErrors = atom<FormErrors>({});

export const useSignUpStateErrors = () => useAtom(signUpStateErrors);

/** Forgets what was typed and what was said about it. The device may be someone else's turn after a sign-in or logout. */
export function useResetSignUpState() {
  const setErrors = useSetAtom(signUpStateErrors);
  return useCallback(() => {
    resetSignupFormValues();
    setErrors({});
  }, [setErrors]);
}
