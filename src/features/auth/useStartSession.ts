import { useDispatch } from 'react-redux';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { type SignedInUser, setUser } from '~/core/userActions';
import { useRedirectAfterAuthentication } from '~/navigation/firstScreen/RedirectAfterAuthentication';
import { storage } from '~/platform/storage';
import { useResetSignUpState } from './signUpState';

/** Gives the function that lets a user in, with whom both the identity service and the server agree. */
export function useStartSession() {
  const dispatch = useDispatch();
  const redirect = useRedirectAfterAuthentication();
  const resetSignUpState = useResetSignUpState();

  return (user: SignedInUser) => {
    resetSignUpState();
    rememberLogin();
    dispatch(setUser(user));
    redirect();
  };
}

/** Whoever has been signed in here is asked to sign in the next time, not to sign up. */
function rememberLogin() {
  storage
    .setItem(AsyncStorageKey.lastLoginDate, new Date().toISOString())
    .catch(error => console.warn('The login date could not be stored', error));
}
