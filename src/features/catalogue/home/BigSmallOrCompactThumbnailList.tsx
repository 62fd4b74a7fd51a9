/*
 * Draws card infos in one template, either as a row or as a single card filling the width. Both
 * use the same ContentComponent elements; only what is put around them differs. In a row, an
 * optional head comes before the cards and an optional button to the rest after them.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ThumbnailTemplates } from '~/core/schemaEnums';
import { device } from '~/platform/device';
import { ContentComponent } from '../cards/ContentComponent';
import { THUMBNAIL_RATIO } from '../cards/cardSurface';
import { isProgramOrFile, useContentConditionalStyle } from '../cards/useContentConditionalStyle';
import { shouldCoverShowTitle } from '../contentFacts';
import type { CategoryOrContentOrSessionInfo } from '../contentInfo';
import { LightRow } from './LightRow';
import { NextContentButton } from './NextContentButton';

type BigSmallOrCompactThumbnailListProps = {
  categoryOrContentOrSessionInfos: CategoryOrContentOrSessionInfo[];
  template: ThumbnailTemplates;
  goToContentListCategory: () => void;
  /** The first that the row doesn't show. */
  nextCategoryOrContentOrSession?: CategoryOrContentOrSessionInfo;
  /** Draws what stands before the big cards, as high as they are. */
  renderHead?: (height: number) => ReactNode;
  showFavoriteButton?: boolean;
  onScrollEnd?: () => void;
  onEndReached?: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** Cards of one look side by side. On phones a single one takes the whole width. */
export function BigSmallOrCompactThumbnailList({
  categoryOrContentOrSessionInfos: infos,
  template,
  goToContentListCategory,
  nextCategoryOrContentOrSession: next,
  renderHead,
  showFavoriteButton,
  contentContainerStyle,
  ...row
}: BigSmallOrCompactThumbnailListProps) {
  // A head needs the row even with one card, and tablets keep the row in any case. An empty list
  // also takes the row.
  const isOnlyContent = infos.length === 1 && !renderHead && !device.isTablet;
  // The first card's kind sets the measures for the whole row, so the step fits only if the cards
  // share one width.
  const { containerWidth, contentMarginRight } = useContentConditionalStyle(
    template,
    false,
    isProgramOrFile(infos[0]?.itemType),
  );
  // Must be a number, as the row's step and the head's height are computed from it.
  const cardWidth = Number(containerWidth);
  const cards = infos.map(info => (
    <ContentComponent
      key={info.id}
      template={template}
      categoryOrContentOrSessionInfo={info}
      imageTitle={shouldCoverShowTitle(info) ? info.title : undefined}
      isOnlyContent={isOnlyContent}
      showFavoriteButton={showFavoriteButton}
      style={isOnlyContent && contentContainerStyle}
    />
  ));
  // The row's callbacks and the button to the rest don't apply here. The container's style has
  // gone to the card itself instead.
  if (isOnlyContent) return cards[0];
  return (
    <LightRow {...row} step={cardWidth + contentMarginRight} contentContainerStyle={contentContainerStyle}>
      {renderHead?.(cardWidth / THUMBNAIL_RATIO)}
      {cards}
      {next && <NextContentButton goToCategory={goToContentListCategory} nextCategoryOrContentOrSession={next} />}
    </LightRow>
  );
}
