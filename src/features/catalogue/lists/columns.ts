/*
 * Works out how many columns a list has and the style of its rows. The template and the type of
 * the items decide whether a list is a grid; that answer and the device then give the column
 * count. List and cells must be given the same answer, or the widths of the cells won't fit the
 * columns.
 */
import { useMemo } from 'react';
import { useTheme } from 'styled-components/native';
import { DisplayedContentType, ThumbnailTemplates } from '~/core/schemaEnums';
import { device } from '~/platform/device';
import { type ContentItemType, DisplayedContentTypeToItemTypeMapper } from '../contentFacts';

/**
 * A phone shows 1 column, or 2 as a grid; a tablet shows 2, or 3 as a grid (1 + 1 + 1).
 */
export const getNumColumns = (isGridLayout: boolean, isTablet: boolean) => 1 + Number(isGridLayout) + Number(isTablet);

/** Of the box around each row. Lists of one column have none, and take no style for it. */
export function useColumnWrapperStyle(isGridLayout = false) {
  const { x2 } = useTheme().margins;
  const hasColumns = getNumColumns(isGridLayout, device.isTablet) > 1;
  const columnWrapperStyle = useMemo(() => (hasColumns ? { marginHorizontal: x2 } : undefined), [hasColumns, x2]);
  return { columnWrapperStyle };
}

/**
 * Typed as unknown so that `includes` accepts null and undefined, which simply aren't found.
 */
const gridTemplates: readonly unknown[] = [ThumbnailTemplates.BigImage, ThumbnailTemplates.Compact];
const gridTypes: readonly unknown[] = [
  DisplayedContentType.Category,
  DisplayedContentType.Program,
  DisplayedContentType.DownloadableFileAsset,
  DisplayedContentType.MealPlan,
];

/** Upright pictures stand closer together than wide ones. */
export const getIsGridLayout = (
  template: ThumbnailTemplates | null | undefined,
  displayedContentType: DisplayedContentType | undefined,
) => gridTypes.includes(displayedContentType) && gridTemplates.includes(template);

/**
 * Without an item type the mapper isn't read, and the answer is false.
 */
export const getIsGridLayoutFromItemType = (
  template: ThumbnailTemplates | undefined,
  itemType: ContentItemType | undefined,
) => getIsGridLayout(template, itemType && DisplayedContentTypeToItemTypeMapper[itemType]);
