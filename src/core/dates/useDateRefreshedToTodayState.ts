import { useCallback, useRef, useState } from 'react';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';
import { dateService } from './dateService';

/** The day that a screen shows. The user's choice holds until the screen comes back to sight on another calendar day. */
export function useDateRefreshedToTodayState(initialDay?: string, { skipRefresh = false } = {}) {
  const [day, setDay] = useState(() => initialDay ?? dateService.getToday());
  const lastToday = useRef(day);

  useFocusedAndActiveEffect(
    useCallback(() => {
      const today = dateService.getToday();
      if (skipRefresh || today === lastToday.current) return;
      lastToday.current = today;
      setDay(today);
    }, [skipRefresh]),
  );

  return [day, setDay] as const;
}
