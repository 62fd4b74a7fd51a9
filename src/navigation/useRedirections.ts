/*
 * Waits for the device event of an unauthorized request, records which operation it was and logs
 * the user out.
 */
import { useEffect } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import { useLogout } from '~/features/user/useLogout';
import { deviceEvents } from '~/platform/deviceEvents';

/** Logs the user out when the server no longer accepts their session. */
export function useRedirections() {
  const { logout } = useLogout();

  useEffect(
    () =>
      deviceEvents.addListener('UNAUTHORIZED_REQUEST', ({ operationName }) => {
        errorReporting.recordLog('Unauthorized request', { context: operationName ?? 'Unknown' });
        // The listener doesn't wait for the logout, so a failure is caught here; otherwise it
        // would be an unhandled rejection.
        logout().catch(error =>
          console.warn('[auto-logout] Could not logout when unauthorized for', operationName, error),
        );
      }),
    [logout],
  );
}
