import { Provider as AtomsProvider } from 'jotai';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { AlertHost } from '~/app/atoms/AlertHost/AlertHost';
import { SnackbarHost } from '~/app/atoms/SnackbarHost/SnackbarHost';
import { ios_setSnackBarReady } from '~/core/errors/toast';
import { ReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { ThemeProvider } from '~/core/theme/ThemeProvider';
import { setUser } from '~/core/userActions';
import { SharePlayProvider } from '~/features/rooms/sharedViewing/SharePlayContext';
import { alertRequests } from '~/platform/alert/requests';
import { env, type RemoteConfig } from '~/platform/env';
import { snackbarRequests } from '~/platform/snackbar';
import { createBackend } from '../../backend/createBackend';
import type { User } from '../../backend/database';
import { signUp } from '../../backend/testing/sendTo';
import { AppProviders } from '../AppProviders';
import { createStore } from '../store';
import { createTestClient } from './createTestClient';
import { identity, setIdentityUser } from './identity';
import { Kit } from './renderInKit';

export type TestAppOptions = {
  /** What the back end knows of the signed-in user "ada". */
  user?: Partial<User>;
  /** Nobody is signed in. */
  isSignedOut?: boolean;
  config?: Partial<RemoteConfig>;
};

/**
 * All of the app but its screens, for "ada", who has an account on a back end in the same process. `wrapper` is for
 * `render` and `renderHook`. Messages and alerts are drawn, so that a test reads and presses them.
 */
export async function createTestApp({ user, isSignedOut = false, config }: TestAppOptions = {}) {
  const backend = createBackend();
  await signUp(backend, 'ada');
  const account = backend.database.users.get('ada');
  if (!account) throw new Error('No account');
  Object.assign(account, { email: 'ada@halvora.example', firstName: 'Ada', gender: 'FEMALE' }, user);

  const store = createStore();
  const { id, firstName, gender, createdAt, locale } = account;
  if (!isSignedOut) store.dispatch(setUser({ id, firstName, gender, createdAt, locale }));
  setIdentityUser(
    isSignedOut ? null : { uid: 'ada', email: account.email || null, providerIds: [account.authProvider] },
  );
  const client = createTestClient(backend, identity);
  showMessages();

  const wrapper = ({ children }: { children: ReactNode }) => (
    <AtomsProvider>
      <Kit>
        <Provider store={store}>
          <ThemeProvider>
            <ReduxPersistAvailability isAvailable>
              <AppProviders client={client} config={{ ...env.remoteConfig, ...config }} isLoadingConfig={false}>
                <SharePlayProvider>{children}</SharePlayProvider>
              </AppProviders>
            </ReduxPersistAvailability>
            <AlertHost />
            <SnackbarHost />
          </ThemeProvider>
        </Provider>
      </Kit>
    </AtomsProvider>
  );
  return { backend, account, client, store, wrapper };
}

/** From now on, with none left from an earlier test. */
function showMessages() {
  ios_setSnackBarReady();
  snackbarRequests.get().forEach(snackbarRequests.remove);
  alertRequests.get().forEach(alertRequests.remove);
}
