import { memo } from 'react';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { PressableLabel } from '~/app/atoms/PressableLabel/PressableLabel';
import { type NavigationTabRef, navigationTabRefToPageName } from '~/navigation/NavigationTabRef';
import { openCategory, openFavorites, type RowCategory } from './openCategory';
import { ThumbnailList } from './ThumbnailList';

type CategoryProps = {
  category: RowCategory;
  pageContext: NavigationTabRef;
  /** Holds the user's favourites, which lie in no category of the server. */
  isFavoriteCategory?: boolean;
  showFavoriteButton?: boolean;
};

/** A row of a home page: the name of a category, which opens it, over its first cards. */
export const Category = memo(
  ({ category, pageContext, isFavoriteCategory = false, showFavoriteButton }: CategoryProps) => {
    const open = () => (isFavoriteCategory ? openFavorites : openCategory)(category, pageContext);
    const listName = category.displayName.localized;
    const list = { listName, listType: 'category', pageName: navigationTabRefToPageName(pageContext) };
    return (
      <>
        <Title label={listName} onPress={open} />
        <ThumbnailList
          category={category}
          template={category.thumbnailTemplate}
          goToContentListCategory={open}
          categoryId={isFavoriteCategory ? undefined : category.id}
          pageContext={pageContext}
          showFavoriteButton={showFavoriteButton}
          onScrollEnd={() => void analytics.logListScroll(list)}
          onEndReached={() => void analytics.logListEndReached(list)}
        />
      </>
    );
  },
);

const Title = styled(PressableLabel)`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
`;
