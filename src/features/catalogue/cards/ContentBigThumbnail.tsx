import { DisplayedContentType } from '~/core/schemaEnums';
import type { ContentThumbnailInfo } from '../cardFacts';
import type { ContentItemType, Text } from '../contentFacts';
import { AnnouncementBadge, type CardSize } from './CardBadge';
import { CardPicture } from './CardPicture';
import { CardSurface, THUMBNAIL_RATIO } from './cardSurface';
import { OptionalTag } from './OptionalTag';
import { ThumbnailInfoCard } from './ThumbnailInfoCard';

type ContentBigThumbnailProps = {
  imageUrl: string;
  onPress: () => void;
  /** Painted over the picture. */
  imageTitle?: string;
  tag?: string;
  thumbnailInfo: ContentThumbnailInfo;
  itemType?: ContentItemType;
  /** The picture shows the title already. */
  hasIntegratedText?: boolean;
  title?: string;
  /** Width over height. */
  aspectRatio?: number;
  promotionalLabel?: Text | null;
  publicationDate?: string | null;
  cardSize?: CardSize;
};

/** An upright picture. Programs and meal plans show their facts on it. */
export function ContentBigThumbnail({
  imageTitle,
  tag,
  thumbnailInfo,
  itemType,
  hasIntegratedText,
  title,
  aspectRatio = THUMBNAIL_RATIO,
  ...card
}: ContentBigThumbnailProps) {
  if (itemType === 'program' || itemType === 'mealPlan') {
    return (
      <ThumbnailInfoCard
        {...card}
        thumbnailInfo={thumbnailInfo}
        thumbnailSize="NORMAL"
        aspectRatio={aspectRatio}
        name={title}
        hasIntegratedText={hasIntegratedText}
        contentType={itemType === 'program' ? DisplayedContentType.Program : DisplayedContentType.MealPlan}
      />
    );
  }
  const { imageUrl, onPress, cardSize, promotionalLabel, publicationDate } = card;
  return (
    <CardSurface accessibilityLabel={title} onPress={onPress}>
      <CardPicture url={imageUrl} aspectRatio={aspectRatio} title={imageTitle} />
      <OptionalTag label={tag} />
      <AnnouncementBadge size={cardSize} publicationDate={publicationDate} promotionalLabel={promotionalLabel} />
    </CardSurface>
  );
}
