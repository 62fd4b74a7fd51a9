import { useEffect, useState } from 'react';
import { env } from '~/core/env';
import { deviceEvents } from '~/platform/deviceEvents';

/** Renders the calling component again when the debug page has changed flags. Only builds with developer tools do. */
export function useForceUpdateOnFeatureFlagsChanged() {
  const [, update] = useState({});

  useEffect(() => {
    if (!env.FEATURE_FLAG_CHEAT_CODES) return;
    return deviceEvents.addListener('FEATURE_FLAGS_CHANGED', () => update({}));
  }, []);
}
