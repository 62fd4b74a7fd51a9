import { type ComponentProps, useMemo } from 'react';
import { PageList } from '~/app/atoms/PageList/PageList';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { device } from '~/platform/device';
import {
  type CategoryBlock,
  type CategoryOrContentOrSessionInfo,
  getCategoryOrContentOrSessionInfos,
} from '../contentInfo';
import { getNumColumns, useColumnWrapperStyle } from './columns';
import { ItemSeparatorComponent, keyExtractor, renderItem } from './renderItem';

type List = ComponentProps<typeof PageList<CategoryOrContentOrSessionInfo>>;

type ContentOrCategoryFlatListProps = Omit<List, 'data' | 'renderItem' | 'keyExtractor' | 'numColumns'> & {
  category: CategoryBlock & { id: string };
  pageContext: NavigationTabRef;
  isGridLayout?: boolean;
  /** The category's id is made up, and no page that is opened may ask for it. */
  hasDummyCategoryId?: boolean;
};

/** All that a category holds, in as many columns as its cards leave room for. */
export function ContentOrCategoryFlatList({
  category,
  pageContext,
  isGridLayout = false,
  hasDummyCategoryId = false,
  ...list
}: ContentOrCategoryFlatListProps) {
  const { columnWrapperStyle } = useColumnWrapperStyle(isGridLayout);
  const numColumns = getNumColumns(isGridLayout, device.isTablet);
  const infos = useMemo(() => {
    const categoryId = hasDummyCategoryId ? undefined : category.id;
    return getCategoryOrContentOrSessionInfos(category, { pageContext, isHomepage: false, categoryId });
  }, [category, pageContext, hasDummyCategoryId]);
  return (
    <PageList
      // A list can't change its columns while it stands.
      key={numColumns}
      {...list}
      data={infos}
      keyExtractor={keyExtractor}
      renderItem={renderItem}
      numColumns={numColumns}
      columnWrapperStyle={columnWrapperStyle}
      ItemSeparatorComponent={ItemSeparatorComponent}
    />
  );
}
