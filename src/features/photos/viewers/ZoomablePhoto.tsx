/*
 * Draws one photo in a zoomable box that takes its height from the parent and works out its width
 * from the shared aspect ratio.
 */
import styled from 'styled-components/native';
import { ZoomableView } from '~/app/atoms/ZoomableView/ZoomableView';
import { describePhoto } from '../describePhoto';
import type { TransformationPhoto } from '../documents';
import { EncryptedImage } from '../EncryptedImage';
import { TRANSFORMATION_PHOTO_ASPECT_RATIO } from './ViewerFrame';

/** As high as its box, from the left edge on. */
export const ZoomablePhoto = ({ photo }: { photo: TransformationPhoto }) => (
  <Area>
    <Photo remoteUrl={photo.asset.url} accessible accessibilityLabel={describePhoto(photo)} />
  </Area>
);

const Area = styled(ZoomableView)`
  align-self: flex-start;
  height: 100%;
  aspect-ratio: ${TRANSFORMATION_PHOTO_ASPECT_RATIO};
`;

/**
 * Has the same ratio as the box around it, so full width also gives full height.
 */
const Photo = styled(EncryptedImage)`
  width: 100%;
  aspect-ratio: ${TRANSFORMATION_PHOTO_ASPECT_RATIO};
`;
