import { useSelector } from 'react-redux';
import styled from 'styled-components/native';
import type { TransformationPhoto } from '../documents';
import { getLeftSelectedPhotoSelector, getRightSelectedPhotoSelector } from '../transformationPhotosViewerSlice';
import { PhotoInterval } from './PhotoInterval';
import { PhotoPlaceholder } from './PhotoPlaceholder';
import { ViewerFrame } from './ViewerFrame';
import { ZoomablePhoto } from './ZoomablePhoto';

export function SideBySideViewer({ transformationPhotos }: { transformationPhotos: readonly TransformationPhoto[] }) {
  const left = useSelector(getLeftSelectedPhotoSelector(transformationPhotos));
  const right = useSelector(getRightSelectedPhotoSelector(transformationPhotos));
  return (
    <Row>
      <Half>{left ? <ZoomablePhoto key={left.id} photo={left} /> : <PhotoPlaceholder />}</Half>
      <Half>{right ? <ZoomablePhoto key={right.id} photo={right} /> : <PhotoPlaceholder />}</Half>
      <Line pointerEvents="none" />
      <PhotoInterval left={left} right={right} />
    </Row>
  );
}

const Row = styled(ViewerFrame)`
  flex-direction: row;
`;

const Half = styled.View`
  width: 50%;
  aspect-ratio: 0.5;
  overflow: hidden;
`;

const LINE_WIDTH = 2;

const Line = styled.View`
  position: absolute;
  top: 0;
  bottom: 0;
  left: 50%;
  width: ${LINE_WIDTH}px;
  margin-left: ${-LINE_WIDTH / 2}px;
  background-color: ${({ theme }) => theme.colors.text.overMedia};
`;
