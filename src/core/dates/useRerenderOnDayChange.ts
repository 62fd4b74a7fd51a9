import { useCallback, useState } from 'react';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';
import { dateService } from './dateService';

/** Today, looked up again whenever the screen comes back to sight. */
export function useRerenderOnDayChange() {
  const [today, setToday] = useState(dateService.getToday);
  useFocusedAndActiveEffect(useCallback(() => setToday(dateService.getToday()), []));
  return today;
}
