import styled from 'styled-components/native';

/** Width by height of every photo. */
export const TRANSFORMATION_PHOTO_ASPECT_RATIO = 0.75;

/** On a tablet, a photo as wide as the page would be higher than the screen. */
const MOST_WIDTH = 540;

/** Cuts off what reaches over its round corners. */
export const ViewerFrame = styled.View`
  align-self: center;
  width: 100%;
  max-width: ${MOST_WIDTH}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  overflow: hidden;
`;

export const PhotoFrame = styled(ViewerFrame)`
  aspect-ratio: ${TRANSFORMATION_PHOTO_ASPECT_RATIO};
`;
