/*
 * Reads the running update once after mount and passes its label to analytics and to error
 * reports.
 */
import { useEffect } from 'react';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { getRunningUpdate } from '~/platform/updates';

const NAME = 'CodePushRelease';

/** Which over-the-air update is running, if any. */
export function useLogCodePushVersion() {
  useEffect(() => {
    getRunningUpdate()
      .then(update => {
        // Without an update, null clears the analytics property, while error reports get the word
        // 'none'.
        void analytics.setUserProperty(NAME, update?.label ?? null);
        errorReporting.setAttribute(NAME, update?.label ?? 'none');
      })
      .catch(error => console.warn('The running update is unknown', error));
  }, []);
}
