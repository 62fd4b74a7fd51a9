import { useEffect } from 'react';
import { analytics } from '~/analytics/analytics';
import { device } from '~/platform/device';

const RECENT_SECONDS = 9;

/** Logged at every start that comes this soon after the installation. */
export function useLogRecentInstall() {
  useEffect(() => {
    device
      .getFirstInstallTime()
      .then(time => {
        if (time === undefined) return;
        const seconds = Math.trunc((Date.now() - time) / 1000);
        if (seconds <= RECENT_SECONDS) void analytics.logRecentInstall();
      })
      .catch(() => {
        // Without the time there is nothing to tell.
      });
  }, []);
}
