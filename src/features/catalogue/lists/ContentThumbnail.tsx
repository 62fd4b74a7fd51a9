/*
 * Fixes the ratio, the small size and the content type of a `ThumbnailInfoCard`, and passes the
 * rest of its properties through. The fixed ones come after the spread, so a caller can't override
 * them.
 */
import type { ComponentProps } from 'react';
import { DisplayedContentType } from '~/core/schemaEnums';
import { THUMBNAIL_RATIO } from '../cards/cardSurface';
import { ThumbnailInfoCard } from '../cards/ThumbnailInfoCard';

/**
 * `itemType` is taken out before the spread and reaches the card only as its `contentType`.
 */
type ContentThumbnailProps = Pick<
  ComponentProps<typeof ThumbnailInfoCard>,
  | 'imageUrl'
  | 'onPress'
  | 'thumbnailSize'
  | 'thumbnailInfo'
  | 'name'
  | 'hasIntegratedText'
  | 'promotionalLabel'
  | 'publicationDate'
> & { itemType: 'program' | 'mealPlan' };

/** A program or a meal plan with its facts, without its teaser. */
export const ContentThumbnail = ({ itemType, ...card }: ContentThumbnailProps) => (
  <ThumbnailInfoCard
    {...card}
    aspectRatio={THUMBNAIL_RATIO}
    cardSize="small"
    contentType={itemType === 'program' ? DisplayedContentType.Program : DisplayedContentType.MealPlan}
  />
);
