import { useCallback, useRef } from 'react';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';

/** Counts from when the screen was last shown in the foreground. */
export function useTimeSpentOnPage() {
  const shownAt = useRef(Date.now());

  useFocusedAndActiveEffect(
    useCallback(() => {
      shownAt.current = Date.now();
    }, []),
  );

  /** Whole seconds. */
  const getTimeSpentOnPage = useCallback(() => Math.floor((Date.now() - shownAt.current) / 1000), []);
  return { getTimeSpentOnPage };
}
