import { useCallback, useEffectEvent } from 'react';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';
import { useTimeSpentOnPage } from './useTimeSpentOnPage';

type Visit = {
  logVisit: () => unknown;
  logLeave: (properties: { timeSpentOnPage: number }) => unknown;
  /** What the page shows. Empty, no visit has begun; another one ends the visit and begins the next. */
  subject?: string;
};

/** Logs a visit each time the page is shown in the foreground, and a leave each time that ends. */
export function useLogVisit({ logVisit, logLeave, subject }: Visit) {
  // Called first, so that its clock starts before each visit.
  const { getTimeSpentOnPage } = useTimeSpentOnPage();

  /** The visit tells what the page shows now, and its leave still tells the same. */
  const begin = useEffectEvent(() => {
    logVisit();
    return () => {
      logLeave({ timeSpentOnPage: getTimeSpentOnPage() });
    };
  });
  useFocusedAndActiveEffect(useCallback(() => (subject === '' ? undefined : begin()), [subject]));
}
