import { useLingui } from '@lingui/react';
import { FlatList } from 'react-native';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { FavoriteIcon } from '~/app/atoms/icons/contentIcons';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { NO_LIST_CONTENT_FOUND_ICON_SIZE, NoListContentFound } from '~/app/atoms/NoListContentFound/NoListContentFound';
import { FilterableFavoriteContentType, SearchContentType } from '~/core/schemaEnums';
import { MySpaceSection } from '~/features/catalogue/MySpaceSection';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { type FavoriteVideo, MyFavoriteVideoCard } from './MyFavoriteVideoCard';

type MyFavoriteVideosSectionProps = {
  myFavoriteVideos?: FavoriteVideo[];
  placeholderImageUrl?: string;
  loadMore: () => Promise<unknown>;
  isLoadingMore: boolean;
  retryLoadMore?: () => void;
};

/** The videos that the user has bookmarked, on My space. */
export function MyFavoriteVideosSection({
  myFavoriteVideos = [],
  placeholderImageUrl = '',
  ...paging
}: MyFavoriteVideosSectionProps) {
  const { i18n } = useLingui();
  const [first, second] = myFavoriteVideos;
  return (
    <MySpaceSection
      label={i18n._('My favorite sessions')}
      disabled={!first}
      onPress={() =>
        navigate('MyFavorites', {
          contentType: FilterableFavoriteContentType.Video,
          pageContext: NavigationTabRef.MySpace,
        })
      }
    >
      {!first && <NoFavoriteVideos imageUrl={placeholderImageUrl} />}
      {first && !second && <MyFavoriteVideoCard isOnlyContent myFavoriteVideo={first} />}
      {second && <MyFavoriteVideosList myFavoriteVideos={myFavoriteVideos} {...paging} />}
    </MySpaceSection>
  );
}

function NoFavoriteVideos({ imageUrl }: { imageUrl: string }) {
  const { i18n } = useLingui();
  return (
    <NoListContentFound
      title={i18n._("You don't have any favorite sessions")}
      subtitle={i18n._('Add your favorite sessions and find them here')}
      imageUrl={imageUrl}
      cta={{
        title: i18n._('Add'),
        onPress: () =>
          navigate('SearchAndFiltersResults', {
            type: SearchContentType.Video,
            pageContext: NavigationTabRef.Training,
          }),
        IconComponent: OutlineBookmark,
      }}
    />
  );
}

const OutlineBookmark = ({ color }: { color: string }) => (
  <FavoriteIcon size={NO_LIST_CONTENT_FOUND_ICON_SIZE} notFavoriteColor={color} />
);

type MyFavoriteVideosListProps = Omit<MyFavoriteVideosSectionProps, 'placeholderImageUrl'>;

function MyFavoriteVideosList({ myFavoriteVideos, loadMore, ...paging }: MyFavoriteVideosListProps) {
  const { margins } = useTheme();
  return (
    <FlatList
      {...horizontalScroll}
      data={myFavoriteVideos}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <MyFavoriteVideoCard myFavoriteVideo={item} />}
      onEndReachedThreshold={0.5}
      onEndReached={loadMore}
      onScrollEndDrag={() => void analytics.logListScroll({ listName: 'favorites-videos', listType: 'favorites' })}
      ListFooterComponent={<NextPageFooter {...paging} />}
      ListFooterComponentStyle={{ justifyContent: 'center' }}
      // The cards' shadows need the room.
      style={{ marginVertical: -margins.x4 }}
      contentContainerStyle={{ paddingVertical: margins.x4, paddingLeft: margins.x4 }}
    />
  );
}
