/*
 * Gives a screen the stored searches of one content type and the two actions that change them.
 * Whatever is dispatched comes back through the selector.
 */
import { useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { SearchContentType } from '~/core/schemaEnums';
import { addSearchToHistory, removeSearchFromHistory, searchHistorySelector } from './searchFilterSlice';

const MAX_DISPLAY_HISTORY_SEARCH_NUMBER = 5;

/** The user's last searches for one type of content, the newest first. */
export function useSearchHistory(contentType: SearchContentType) {
  const dispatch = useDispatch();
  const history = useSelector(searchHistorySelector(contentType));
  // The store keeps the newest last: of ten searches, slice takes the last five, as a copy that
  // reverse can turn safely.
  const displayableSearchHistoryList = useMemo(
    () => history.slice(-MAX_DISPLAY_HISTORY_SEARCH_NUMBER).reverse(),
    [history],
  );
  return {
    displayableSearchHistoryList,
    addToHistory: (query: string) => void dispatch(addSearchToHistory(query, contentType)),
    removeFromHistory: (query: string) => void dispatch(removeSearchFromHistory(query, contentType)),
  };
}
