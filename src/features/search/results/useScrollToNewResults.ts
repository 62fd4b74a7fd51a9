import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import type { SearchContentType } from '~/core/schemaEnums';
import { getSearchParamsFromSearchOptionsAndType } from '../searchOptions';
import { useSearchAndFiltersContext } from '../searchOptionsState';

/** Other criteria find other contents, the best ones first. The list that takes this ref then shows them from its top. */
export function useScrollToNewResults(contentType: SearchContentType) {
  const list = useRef<FlatList>(null);
  const { searchOptions } = useSearchAndFiltersContext();
  const criteria = JSON.stringify(getSearchParamsFromSearchOptionsAndType(searchOptions, contentType));
  const shownCriteria = useRef(criteria);
  useEffect(() => {
    if (shownCriteria.current !== criteria) list.current?.scrollToOffset({ offset: 0, animated: false });
    shownCriteria.current = criteria;
  }, [criteria]);
  return list;
}
