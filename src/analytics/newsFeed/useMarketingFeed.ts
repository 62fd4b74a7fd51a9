/*
 * Keeps a component's list of news cards and reports what the user does with them. Nothing is read
 * or subscribed to until the needed cookies are accepted; then one automatic read fills the list,
 * and the platform's updates replace it. Both ways pass through `prepareCards`, so the filter and
 * the order are the same. Views, dismissals and clicks are reported to the platform and to
 * analytics, change the local list at once, and ask the platform for a refresh.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { useMarketingFeedCookieConsent } from '~/analytics/consent/useDidomiConsents';
import { withTimeout } from '~/core/utils/promises';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import { type ContentCard, engagement } from '~/platform/engagement';
import { prepareCards } from './prepareCards';

/**
 * Limits the wait for the cards, since the loading flags stay set until it ends.
 */
const TIMEOUT_MS = 15_000;

/** Links of this kind are the engagement platform's own business. */
const ACTION_SCHEME = 'brazeActions://';

/** What a press on the card does; nothing when the card is not made to be pressed. */
function getPressAction({ url, extras }: ContentCard) {
  const urlToOpen = url?.startsWith(ACTION_SCHEME) ? undefined : url;
  const campaign = extras.trigger_click_event_campaign;
  const isPressable = url || campaign || extras.force_clickable === 'true';
  return isPressable ? { urlToOpen, campaign } : undefined;
}

/** The marketing news. Each component has its own list; the platform's updates keep them alike. */
export function useMarketingFeed() {
  const { areEnabled: areNecessaryCookiesEnabled } = useMarketingFeedCookieConsent();
  const [cards, setCards] = useState<ContentCard[]>([]);
  const [loadingMode, setLoadingMode] = useState<'fetch' | 'refresh'>();
  const [error, setError] = useState<unknown>();
  // Allows one automatic read for each mounted component. Without it, `fetch` changing with the
  // consent would start another.
  const hasFetched = useRef(false);

  const read = useCallback(
    async (mode: 'fetch' | 'refresh') => {
      if (!areNecessaryCookiesEnabled) return;
      setError(undefined);
      setLoadingMode(mode);
      try {
        setCards(prepareCards(await withTimeout(engagement.getContentCards(), TIMEOUT_MS, 'TIMEOUT')));
      } catch (failure) {
        // The list is not touched here, so the cards of an earlier read stay visible beside the
        // error.
        setError(failure);
      } finally {
        setLoadingMode(undefined);
      }
    },
    [areNecessaryCookiesEnabled],
  );
  // Differs from `refresh` just in which loading flag it raises.
  const fetch = useCallback(() => read('fetch'), [read]);
  const refresh = useCallback(() => read('refresh'), [read]);

  useEffect(() => {
    if (!areNecessaryCookiesEnabled) return;
    return engagement.onContentCardsUpdated(updated => setCards(prepareCards(updated)));
  }, [areNecessaryCookiesEnabled]);

  useEffect(() => {
    if (!areNecessaryCookiesEnabled || hasFetched.current) return;
    hasFetched.current = true;
    void fetch();
  }, [areNecessaryCookiesEnabled, fetch]);

  const mark = useCallback((id: string, change: Partial<ContentCard>) => {
    // Changes the card before the platform answers; its next update replaces the whole list.
    setCards(current => current.map(card => (card.id === id ? { ...card, ...change } : card)));
    engagement.requestContentCardsRefresh();
  }, []);

  const viewCard = useCallback(
    (id: string) => {
      engagement.logCardImpression(id);
      void analytics.logMarketingFeedCardView({ cardId: id });
      mark(id, { viewed: true });
    },
    [mark],
  );

  const dismiss = useCallback((id: string) => {
    engagement.logCardDismissal(id);
    void analytics.logMarketingFeedCardDismiss({ cardId: id });
    setCards(current => current.filter(card => card.id !== id));
    engagement.requestContentCardsRefresh();
  }, []);

  const createOnPressCard = useCallback(
    (id: string) => {
      // Looks in the current list, so the callback changes with `cards`. An unknown id gives
      // undefined, just like a card that cannot be pressed.
      const card = cards.find(candidate => candidate.id === id);
      const action = card && getPressAction(card);
      if (!action) return undefined;

      return async () => {
        // Comes before all the reports: a link that does not open counts as no click. Cards
        // without a link to open go straight on.
        if (action.urlToOpen && !(await checkAndOpenUrl(action.urlToOpen)).opened) return;
        if (action.campaign) {
          engagement.logCustomEvent('content_card_clicked', { campaign: action.campaign });
          engagement.requestImmediateDataFlush();
        }
        engagement.logCardClick(id);
        void analytics.logMarketingFeedCardClick({ cardId: id });
        mark(id, { clicked: true });
      };
    },
    [cards, mark],
  );

  return {
    cards,
    fetch,
    refresh,
    viewCard,
    dismiss,
    createOnPressCard,
    isLoading: loadingMode === 'fetch',
    isRefreshing: loadingMode === 'refresh',
    error,
    areNecessaryCookiesEnabled,
  };
}
