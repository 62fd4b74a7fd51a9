import { useCallback, useRef, useState } from 'react';
import { dateService } from '~/core/dates/dateService';
import type { ActiveTimeForPeriod } from './documents';

type LookedActivity<Answer> = {
  /** Of the copy on the device, which answers for the first of them. */
  storedPeriods: ActiveTimeForPeriod[] | undefined;
  /** Gives nothing when it fails. */
  fetchAnswer: (start: Date) => Promise<Answer | undefined>;
};

/** The weeks or half-years that the user has browsed to. While none is shown, the copy on the device is. */
export function useLookedActivity<Answer extends object>(given: LookedActivity<Answer>) {
  const latest = useRef(given);
  latest.current = given;
  const answers = useRef(new Map<string, Answer>());
  const lookedDay = useRef<string>(undefined);
  const [shown, setShown] = useState<Answer>();

  const look = useCallback(async (start: Date) => {
    const { storedPeriods = [], fetchAnswer } = latest.current;
    const day = dateService.formatToCalendarDate(start);
    lookedDay.current = day;
    if (storedPeriods[0] && dateService.formatToCalendarDate(storedPeriods[0].periodStartDate) === day) {
      setShown(undefined);
      return;
    }
    const answer = answers.current.get(day) ?? (await fetchAnswer(start));
    // The user may look elsewhere by now, or the figures may have changed.
    if (!answer || lookedDay.current !== day) return;
    answers.current.set(day, answer);
    setShown(answer);
  }, []);

  /** Back to the copy on the device. */
  const reset = useCallback(() => {
    answers.current.clear();
    lookedDay.current = undefined;
    setShown(undefined);
  }, []);

  return { shown, look, reset };
}
