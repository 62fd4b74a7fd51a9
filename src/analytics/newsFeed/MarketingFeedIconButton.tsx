import { navigate } from '~/navigation/navigate';
import { BellButton } from './BellButton';
import { useMarketingFeedIcon } from './useMarketingFeedIcon';

/** Opens the news. It also calls who has not accepted the cookies that the news need. */
export function MarketingFeedIconButton() {
  const { cardsNotYetViewed, areNecessaryCookiesEnabled } = useMarketingFeedIcon();
  return (
    <BellButton hasBadge={!areNecessaryCookiesEnabled || cardsNotYetViewed} onPress={() => navigate('MarketingFeed')} />
  );
}
