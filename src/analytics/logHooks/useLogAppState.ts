/*
 * Records the device's time and the app's state from mount until unmount, adding a new time at
 * each change of state.
 */
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';

/** Reports are dated by the server; the device's clock may differ. */
const logTime = () =>
  errorReporting.recordLog(new Date().toISOString(), { context: 'Device UTC time', noConsole: true });

export function useLogAppState() {
  useEffect(() => {
    logTime();
    const subscription = AppState.addEventListener('change', state => {
      errorReporting.recordLog(state, { context: 'AppState' });
      logTime();
      // The listener hears changes, not the state at mount, so this counts returns to the
      // foreground.
      if (state === 'active') void analytics.logAppOpen();
    });
    return () => subscription.remove();
  }, []);
}
