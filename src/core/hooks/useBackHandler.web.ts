import { useEffect, useEffectEvent } from 'react';

/** In the browser Escape does what a phone's back button does, unless a dialog is open, which it then closes. */
export function useBackHandler(handler: () => boolean) {
  const answer = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.defaultPrevented || document.querySelector('[aria-modal=true]')) return;
    if (handler()) event.preventDefault();
  });
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => answer(event);
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, []);
}
