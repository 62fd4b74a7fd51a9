/*
 * Signs in with a token from the route and tells the outcome in an alert, while the page itself
 * shows only a loading sign. One effect does the work, a single time per mount: if somebody is
 * signed in already it offers a logout, otherwise it hands signIn to the auth attempt.
 */
import { useEffect, useRef } from 'react';
import { Loading } from '~/app/atoms/Loading/Loading';
import { handleError } from '~/core/errors/handleError';
import { withoutAnswer } from '~/features/auth/authErrors';
import { useAuthAttempt } from '~/features/auth/useAuthAttempt';
import { useLogout } from '~/features/user/useLogout';
import { setPendingLink } from '~/navigation/links/pendingLink';
import type { ScreenProps } from '~/navigation/routes';
import { showAlert } from '~/platform/alert';
import { identity } from '~/platform/identity';
import { restartApp } from '~/platform/updates/restartApp';

/** Signs in whom a link was made for. For the team: its alerts are English in every language. */
export function LoginWithCustomTokenPage({ route, navigation }: ScreenProps<'LoginWithCustomToken'>) {
  const { token } = route.params;
  const { logout } = useLogout();
  const { run, isLoading } = useAuthAttempt();
  // A ref, so that setting it causes no render. It holds the effect to one pass, though a change
  // of isLoading, run or logout runs it again.
  const hasStarted = useRef(false);

  useEffect(() => {
    // While an attempt is loading the effect waits. isLoading is a dependency, so the end of
    // loading brings it back here.
    if (isLoading || hasStarted.current) return;
    hasStarted.current = true;
    // It would sign in once more later on.
    setPendingLink();

    async function logOutAndLeave() {
      // Awaited first, so that the stack is replaced only after the logout has ended.
      await logout(true);
      navigation.reset({ index: 0, routes: [{ name: 'UnauthenticatedSwitch' }] });
    }
    if (identity.currentUser) {
      showAlert({
        title: 'Another user already signed in',
        message: 'Please logout or kill the app',
        buttons: [{ text: 'Logout', style: 'destructive', onPress: () => void logOutAndLeave() }],
      });
    } else {
      void run(() => signIn(token));
    }
  }, [token, logout, navigation, run, isLoading]);

  return <Loading />;
}

async function signIn(token: string) {
  try {
    await identity.signInWithCustomToken(token);
  } catch (error) {
    handleError({ record: { error: withoutAnswer(error), context: 'Login with custom token' } });
  }

  // The outcome is read from the current user and not from the call, since a caught error gets
  // here too.
  const email = identity.currentUser?.email;
  if (email) {
    showAlert({
      title: `Authenticated as ${email}`,
      message: 'The app will restart',
      buttons: [{ text: 'Restart', onPress: () => void restartApp() }],
    });
  } else {
    showAlert({ title: 'Failed to authenticate', message: 'Please kill the app' });
  }
}
