import type { CategoryOrContentOrSessionInfo } from '../contentInfo';
import { AnnouncementBadge } from './CardBadge';
import { CardPicture } from './CardPicture';
import { CardSurface } from './cardSurface';

type CompactTemplateProps = {
  categoryOrContentOrSessionInfo: CategoryOrContentOrSessionInfo;
  /** Whether, and what, the picture doesn't say itself. */
  imageTitle?: string;
};

/** A tall picture with nothing under it. */
export function CompactTemplate({ categoryOrContentOrSessionInfo: info, imageTitle }: CompactTemplateProps) {
  return (
    <CardSurface accessibilityLabel={info.title} onPress={info.onPress}>
      <CardPicture url={info.thumbnailUrl} aspectRatio={19 / 23} title={imageTitle && info.title} />
      <AnnouncementBadge size="small" publicationDate={info.publicationDate} promotionalLabel={info.promotionalLabel} />
    </CardSurface>
  );
}
