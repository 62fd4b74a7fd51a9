import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useMarketingFeed } from '~/analytics/newsFeed/useMarketingFeed';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { BellIcon } from '~/app/atoms/icons/bellIcons';
import { NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { PageList } from '~/app/atoms/PageList/PageList';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { BrazeCookieActivation } from './BrazeCookieActivation';
import { MarketingCard } from './MarketingCard';

export function MarketingFeedPage() {
  const { i18n } = useLingui();
  const feed = useMarketingFeed();
  useLogVisit({ logVisit: analytics.logMarketingFeedVisit, logLeave: analytics.logMarketingFeedLeave });

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      customTitle={i18n._('Latest news')}
      headerLeftNode={<HeaderNavigationButton />}
      withHeaderBottomShadow
      loading={feed.isLoading}
    >
      {feed.areNecessaryCookiesEnabled ? <News {...feed} /> : <BrazeCookieActivation />}
    </PageWithHeader>
  );
}

function News({ cards, fetch, refresh, isRefreshing, error, ...cardActions }: ReturnType<typeof useMarketingFeed>) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  return (
    <RefreshView
      refetch={fetch}
      hasError={!!error}
      subtitleError={i18n._('Your connection is knocked out like after a session! Refresh your page!')}
      hideCheckConnectionTextError
      withoutScrollView
    >
      <PageList
        data={cards}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <MarketingCard card={item} {...cardActions} />}
        ItemSeparatorComponent={CardGap}
        ListEmptyComponent={EmptyMarketingFeed}
        refreshing={isRefreshing}
        onRefresh={refresh}
        contentContainerStyle={{ flexGrow: 1, paddingHorizontal: margins.x4, paddingVertical: margins.x6 }}
      />
    </RefreshView>
  );
}

const CardGap = styled.View`
  height: ${({ theme }) => theme.margins.x6}px;
`;

function EmptyMarketingFeed() {
  const { i18n } = useLingui();
  return (
    <Centered
      icon={<BellIcon size={46} />}
      title={i18n._('No news')}
      subtitle={i18n._('Do some burpees while you wait!')}
    />
  );
}

const Centered = styled(NoContentFound)`
  flex: 1;
`;
