import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { Carousel } from '~/app/atoms/Carousel/Carousel';

const SLIDE_WIDTH = 300;
/** In the theme's spacing units. */
const GAP = 4;

/** The upright pictures of a file or a meal plan. */
export const CarouselContentImageList = ({ images }: { images: { id: string; url: string }[] }) => (
  <Carousel
    data={images}
    keyExtractor={({ id }) => id}
    slideWidth={SLIDE_WIDTH}
    offsetForSnap={GAP}
    renderItem={({ item }) => <Slide source={item.url} />}
  />
);

const Slide = styled(AppImage)`
  width: ${SLIDE_WIDTH}px;
  aspect-ratio: ${75 / 106};
  margin-right: ${({ theme }) => GAP * theme.margins.x1}px;
  border-radius: ${({ theme }) => theme.borderRadius.deprecated_x5}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;
