import { useEffect, useState } from 'react';
import { deviceEvents } from '~/platform/deviceEvents';
import { env } from '~/platform/env';

/** Renders the calling component again when the debug page has changed flags. Only builds with developer tools do. */
export function useForceUpdateOnFeatureFlagsChanged() {
  const [, update] = useState({});

  useEffect(() => {
    if (!env.FEATURE_FLAG_CHEAT_CODES) return;
    return deviceEvents.addListener('FEATURE_FLAGS_CHANGED', () => update({}));
  }, []);
}
