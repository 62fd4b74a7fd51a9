import { useCallback, useRef } from 'react';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';

type SectionVisit = {
  isViewableOnScreen: boolean;
  logVisit: () => unknown;
  logLeave: (properties: { timeSpentOnPage: number }) => unknown;
};

/** Logs the first time that a section of the Profile tab is seen, and when that ends. */
export function useLogSectionVisit({ isViewableOnScreen, logVisit, logLeave }: SectionVisit) {
  const hasLogged = useRef(false);

  useFocusedAndActiveEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: new functions at each render are no new visits
    useCallback(() => {
      if (!isViewableOnScreen || hasLogged.current) return;
      hasLogged.current = true;
      const start = Date.now();
      logVisit();
      return () => {
        logLeave({ timeSpentOnPage: Math.floor((Date.now() - start) / 1000) });
      };
    }, [isViewableOnScreen]),
  );
}
