import { useEffect } from 'react';
import { AppState } from 'react-native';
import { recordSilently } from '~/core/errors/recordSilently';
import { env } from '~/platform/env';
import { downloadUpdate, hasNewUpdate } from '~/platform/updates';

async function update() {
  if (await hasNewUpdate()) await downloadUpdate();
}

/**
 * Looks for an over-the-air update each time the app comes back. A new one runs from the next start on. Builds with
 * manual updates leave it to the developer menu.
 */
export function useUpdateOnResume() {
  useEffect(() => {
    if (!env.FEATURE_FLAG_CODE_PUSH || env.FEATURE_FLAG_CODE_PUSH_MANUAL) return;
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') update().catch(recordSilently('Updating the app'));
    });
    return () => subscription.remove();
  }, []);
}
