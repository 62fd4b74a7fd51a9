import { useCallback } from 'react';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';
import { useMarketingFeed } from './useMarketingFeed';

/** What the bell tells. It looks for news each time its screen is shown. */
export function useMarketingFeedIcon() {
  const { cards, refresh, areNecessaryCookiesEnabled } = useMarketingFeed();

  useFocusedAndActiveEffect(
    useCallback(() => {
      void refresh();
    }, [refresh]),
  );

  return { cardsNotYetViewed: cards.some(({ viewed }) => !viewed), areNecessaryCookiesEnabled };
}
