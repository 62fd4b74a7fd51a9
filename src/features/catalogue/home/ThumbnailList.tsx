import { useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ThumbnailTemplates } from '~/core/schemaEnums';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { type CategoryBlock, getCategoryOrContentOrSessionInfos, MAX_CONTENTS_TO_DISPLAY } from '../contentInfo';
import { BigSmallOrCompactThumbnailList } from './BigSmallOrCompactThumbnailList';
import { FourImagesTemplate } from './FourImagesTemplate';
import { ThreeImagesTemplate } from './ThreeImagesTemplate';

/** Cards of any other look aren't drawn: a newer server may know more. */
export const handledThumbnailTemplates: readonly ThumbnailTemplates[] = [
  ThumbnailTemplates.BigImage,
  ThumbnailTemplates.SmallImage,
  ThumbnailTemplates.Compact,
  ThumbnailTemplates.ThreeImages,
  ThumbnailTemplates.FourImages,
];

type ThumbnailListProps = {
  category: CategoryBlock;
  template?: ThumbnailTemplates | null;
  /** Opens all of the category. */
  goToContentListCategory: () => void;
  /** What the opened contents are told of where they were found. */
  categoryId?: string;
  pageContext: NavigationTabRef;
  showFavoriteButton?: boolean;
  onScrollEnd?: () => void;
  onEndReached?: () => void;
  /** The spacing around the cards. */
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** The first cards of a category, arranged as its template says. */
export function ThumbnailList({
  category,
  template,
  categoryId,
  pageContext,
  showFavoriteButton,
  contentContainerStyle,
  ...list
}: ThumbnailListProps) {
  const { margins } = useTheme();
  const infos = useMemo(
    () => getCategoryOrContentOrSessionInfos(category, { pageContext, isHomepage: true, categoryId }),
    [category, pageContext, categoryId],
  );
  if (!template || !handledThumbnailTemplates.includes(template)) return null;

  const style = contentContainerStyle ?? {
    paddingHorizontal: margins.x4,
    paddingTop: margins.x4,
    paddingBottom: margins.x8,
  };
  const shown = infos.slice(0, MAX_CONTENTS_TO_DISPLAY);
  const next = infos[MAX_CONTENTS_TO_DISPLAY];
  const [first, second, third, fourth] = shown;
  const cards = { ...list, contentContainerStyle: style };

  if (template === ThumbnailTemplates.FourImages && first && second && third && fourth) {
    const items = { firstItemInfo: first, secondItemInfo: second, thirdItemInfo: third, fourthItemInfo: fourth };
    return <FourImagesTemplate {...items} style={style} />;
  }
  if (template === ThumbnailTemplates.ThreeImages && first && second && third) {
    const items = { firstItemInfo: first, secondItemInfo: second, thirdItemInfo: third };
    if (!fourth) return <ThreeImagesTemplate {...items} style={style} />;
    return (
      <BigSmallOrCompactThumbnailList
        {...cards}
        renderHead={height => <ThreeImagesTemplate {...items} height={height} style={{ marginRight: margins.x4 }} />}
        categoryOrContentOrSessionInfos={shown.slice(3)}
        template={ThumbnailTemplates.BigImage}
        nextCategoryOrContentOrSession={next}
      />
    );
  }
  const isMosaic = template === ThumbnailTemplates.ThreeImages || template === ThumbnailTemplates.FourImages;
  return (
    <BigSmallOrCompactThumbnailList
      {...cards}
      categoryOrContentOrSessionInfos={shown}
      template={template}
      nextCategoryOrContentOrSession={next}
      showFavoriteButton={showFavoriteButton && !isMosaic}
    />
  );
}
