import type { DocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';
import { askAgain } from '~/core/client/askAgain';
import type { ContentSearchParams } from '../searchOptions';

/**
 * Asks again for what was found when the screen comes back to the front: on another one the user may have done what a
 * checkbox leaves out, and the next page would begin too late.
 */
export function useAskOnReturn(query: DocumentNode, { singleCheckboxFilters }: ContentSearchParams) {
  const client = useApolloClient();
  const hasBeenLeft = useRef(false);
  const onFocus = useEffectEvent(() => {
    if (hasBeenLeft.current && singleCheckboxFilters) void askAgain(client, [query]);
  });
  useFocusEffect(
    useCallback(() => {
      onFocus();
      return () => {
        hasBeenLeft.current = true;
      };
    }, []),
  );
}
