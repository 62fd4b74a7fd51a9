import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';

let holds = 0;

/** The screen stays on while this is needed: by a page only as long as it is in front. */
export function useKeepAwake(isNeeded: boolean) {
  useEffect(() => {
    if (!isNeeded) return;
    const hold = String(++holds);
    // Some browsers can't, and Android can't without a window.
    const start = activateKeepAwakeAsync(hold).catch(() => {});
    return () => void start.then(() => deactivateKeepAwake(hold)).catch(() => {});
  }, [isNeeded]);
}
