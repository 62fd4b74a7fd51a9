import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { SearchContentType } from '~/core/schemaEnums';
import { getSearchParamsFromSearchOptionsAndType } from '../searchOptions';
import { useSearchAndFiltersContext } from '../searchOptionsState';

/** Runs when the screen shows what other criteria find: such a list is read from its top, where the best stands. */
export function useOnNewCriteria(contentType: SearchContentType | undefined, onNewCriteria: () => void) {
  const { searchOptions } = useSearchAndFiltersContext();
  const isFocused = useIsFocused();
  const criteria = JSON.stringify(contentType && getSearchParamsFromSearchOptionsAndType(searchOptions, contentType));
  const shownCriteria = useRef(criteria);
  const run = useEffectEvent(onNewCriteria);
  useEffect(() => {
    if (!isFocused || shownCriteria.current === criteria) return;
    shownCriteria.current = criteria;
    run();
  }, [isFocused, criteria]);
}
