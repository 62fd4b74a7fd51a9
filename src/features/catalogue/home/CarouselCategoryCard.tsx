/*
 * Draws a child category as a big card in a home carousel, with a button laid over its lower end.
 * The shared scroll position drives the scale of the card, while the content supplies its texts,
 * picture and destination.
 */
import { useLingui } from '@lingui/react';
import type { SharedValue } from 'react-native-reanimated';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { getContentThumbnailInfo } from '../cardFacts';
import { ContentBigThumbnail } from '../cards/ContentBigThumbnail';
import type { AppPageCategory } from '../documents';
import { AnimatedCard, useCarouselAnimation } from './AnimatedCard';
import { THUMBNAIL_ASPECT_RATIO } from './carouselCards';

type CarouselCategoryCardProps = {
  /**
   * Must be the card's place in the carousel. On phones, the card at index 2 is at full size when
   * the scroll position is two card widths, and at 0.9 one width to either side.
   */
  index: number;
  pageContext: NavigationTabRef;
  content: AppPageCategory['childrenCategories'][number];
  scrollX: SharedValue<number>;
};

export function CarouselCategoryCard({ index, pageContext, content, scrollX }: CarouselCategoryCardProps) {
  const { i18n } = useLingui();
  const animatedStyle = useCarouselAnimation(index, scrollX);
  const { id, displayName, image, promotionalLabel } = content;
  // Shared by the card and its button, so both lead to the same page.
  const open = () => navigate('Category', { pageContext, categoryId: id, categoryName: displayName.localized });
  return (
    <AnimatedCard style={animatedStyle}>
      <ContentBigThumbnail
        itemType="category"
        imageUrl={image?.url ?? ''}
        title={displayName.localized}
        aspectRatio={THUMBNAIL_ASPECT_RATIO}
        thumbnailInfo={getContentThumbnailInfo('category')}
        promotionalLabel={promotionalLabel}
        cardSize="normal"
        onPress={open}
      />
      <Footer>
        <AppButton variant="overMedia" buttonSize="SMALL" title={i18n._('Discover')} onPress={open} />
      </Footer>
    </AnimatedCard>
  );
}

/**
 * Lies over the picture without taking space. Since box-none lets touches through beside the
 * button, the picture under the footer can still be pressed.
 */
const Footer = styled.View.attrs({ pointerEvents: 'box-none' })`
  position: absolute;
  left: 0;
  right: 0;
  bottom: ${({ theme }) => theme.margins.x6}px;
`;
