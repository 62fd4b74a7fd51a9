import { useEffect, useState } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { cast } from '~/platform/cast';
import type { CastState } from '~/platform/cast/types';

export function useIsCastConnected() {
  const [state, setState] = useState<CastState | null>(null);
  useEffect(() => {
    const unsubscribe = cast.onStateChange(setState);
    // A change may have come first.
    cast.getState().then(current => setState(known => known ?? current), recordSilently('Reading cast state'));
    return unsubscribe;
  }, []);
  return state === 'connected';
}
