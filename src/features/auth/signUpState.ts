import { atom, useAtom, useSetAtom } from 'jotai';
import type { FormErrors } from './formErrors';

/** The errors of the last attempt in this run of the app, which every sign-up page shows. */
const signUpStateErrors = atom<FormErrors>({});

export const useSignUpStateErrors = () => useAtom(signUpStateErrors);

export function useResetSignUpState() {
  const setErrors = useSetAtom(signUpStateErrors);
  return () => setErrors({});
}
