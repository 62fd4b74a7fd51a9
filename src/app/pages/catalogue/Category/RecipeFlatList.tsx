/*
 * Turns a category's contents into a grid of recipe cards. Contents without a recipe are dropped
 * before the list sees them, and the column count follows from whether the device is a tablet.
 * Whatever other list props the caller passes go through to the list.
 */
import { type ComponentProps, useMemo } from 'react';
import { PageList } from '~/app/atoms/PageList/PageList';
import type { AppContent } from '~/features/catalogue/documents';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { RecipeCard } from '~/features/recipes/RecipeCard';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { device } from '~/platform/device';

type List = ComponentProps<typeof PageList<AppContent>>;

/**
 * The four omitted props are set by the component itself, so a caller can't pass them.
 */
type RecipeFlatListProps = Omit<List, 'data' | 'renderItem' | 'keyExtractor' | 'numColumns'> & {
  contents: AppContent[];
  categoryId: string;
};

/** The recipes among the contents. */
export function RecipeFlatList({ contents, categoryId, ...list }: RecipeFlatListProps) {
  const { columnWrapperStyle } = useColumnWrapperStyle();
  // The count is also the list's key: another count mounts a new list instead of changing
  // `numColumns` on a mounted one.
  const numColumns = getNumColumns(false, device.isTablet);
  // Keeps the same array until `contents` changes, so other renders don't hand the list new data.
  const recipes = useMemo(() => contents.filter(({ recipe }) => recipe), [contents]);
  return (
    <PageList
      key={numColumns}
      {...list}
      data={recipes}
      keyExtractor={({ id }) => id}
      renderItem={({ item: content }) =>
        content.recipe && (
          <ColumnItemContainer testID={`item.recipe.${content.id}`}>
            <RecipeCard
              recipe={content.recipe}
              content={content}
              categoryId={categoryId}
              pageContext={NavigationTabRef.Nutrition}
              withListSpacing
            />
          </ColumnItemContainer>
        )
      }
      numColumns={numColumns}
      columnWrapperStyle={columnWrapperStyle}
    />
  );
}
