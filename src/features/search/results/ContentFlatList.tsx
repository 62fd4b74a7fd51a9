/*
 * Draws found contents as a list or grid in which recipes get their own card and everything else
 * goes through the catalogue's renderer. The contents are first turned into items that carry the
 * content and, unless it is a recipe, the info its card needs. renderItem then picks the card by
 * whether that info is there.
 */
import { type ComponentProps, useMemo } from 'react';
import { PageList } from '~/app/atoms/PageList/PageList';
import { getContentInfo } from '~/features/catalogue/contentInfo';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { renderItem as renderContent } from '~/features/catalogue/lists/renderItem';
import { RecipeCard } from '~/features/recipes/RecipeCard';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { device } from '~/platform/device';
import type { SearchContent } from './documents';

type Item = ReturnType<typeof formatContent>;

/**
 * The omitted props are set by the component itself. A keyExtractor or columnWrapperStyle from the
 * caller is accepted but overridden, since the caller's props are spread first.
 */
type ContentFlatListProps = Omit<ComponentProps<typeof PageList<Item>>, 'data' | 'renderItem' | 'numColumns'> & {
  contents: SearchContent[] | undefined;
  pageContext: NavigationTabRef;
  isGridLayout?: boolean;
};

/** What was found, each content on the card of its kind. */
export function ContentFlatList({ contents, pageContext, isGridLayout = false, ...list }: ContentFlatListProps) {
  const { columnWrapperStyle } = useColumnWrapperStyle(isGridLayout);
  const numColumns = getNumColumns(isGridLayout, device.isTablet);
  // Undefined contents stay undefined, so the list can tell them from an empty result.
  const items = useMemo(() => contents?.map(content => formatContent(content, pageContext)), [contents, pageContext]);
  return (
    <PageList
      // A list can't change its columns while it stands.
      key={numColumns}
      {...list}
      data={items}
      keyExtractor={({ content }) => content.id}
      renderItem={renderItem}
      numColumns={numColumns}
      columnWrapperStyle={columnWrapperStyle}
    />
  );
}

const formatContent = (content: SearchContent, pageContext: NavigationTabRef) => ({
  content,
  info: content.recipe ? undefined : getContentInfo({ content, pageContext, isSearchResultContent: true }),
});

/**
 * It stands outside the component, so the list gets the same function at each draw.
 */
function renderItem({ item: { content, info } }: { item: Item }) {
  if (info) return renderContent({ item: info });
  return (
    content.recipe && (
      <ColumnItemContainer testID={`item.recipe.${content.id}`}>
        <RecipeCard
          recipe={content.recipe}
          content={content}
          pageContext={NavigationTabRef.Nutrition}
          withListSpacing
        />
      </ColumnItemContainer>
    )
  );
}
