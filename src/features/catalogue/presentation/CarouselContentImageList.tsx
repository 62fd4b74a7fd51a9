import { useWindowDimensions } from 'react-native';
import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { Carousel } from '~/app/atoms/Carousel/Carousel';

const WIDEST_SLIDE = 300;
/** Room beside a picture on the narrowest phones, where the next one shows. */
const ROOM = 60;
/** In the theme's spacing units. */
const GAP = 4;

/** The upright pictures of a file or a meal plan. */
export function CarouselContentImageList({ images }: { images: { id: string; url: string }[] }) {
  const { width } = useWindowDimensions();
  const slideWidth = Math.min(WIDEST_SLIDE, width - ROOM);
  return (
    <Carousel
      data={images}
      keyExtractor={({ id }) => id}
      slideWidth={slideWidth}
      offsetForSnap={GAP}
      renderItem={({ item }) => <Slide source={item.url} style={{ width: slideWidth }} />}
    />
  );
}

const Slide = styled(AppImage)`
  aspect-ratio: ${75 / 106};
  margin-right: ${({ theme }) => GAP * theme.margins.x1}px;
  border-radius: ${({ theme }) => theme.borderRadius.deprecated_x5}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;
