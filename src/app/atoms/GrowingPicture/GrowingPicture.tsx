import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';

type GrowingPictureProps = {
  source: ComponentProps<typeof AppImage>['source'];
  aspectRatio?: number;
  style?: StyleProp<ViewStyle>;
  /** Lies over the picture. */
  children?: ReactNode;
};

/** A picture in its own shape, or higher where what lies over it needs that. */
export const GrowingPicture = ({ source, aspectRatio, style, children }: GrowingPictureProps) => (
  <Row style={style}>
    <AppImage source={source} style={StyleSheet.absoluteFill} />
    <Shape $aspectRatio={aspectRatio} />
    <OverPicture>{children}</OverPicture>
  </Row>
);

const Row = styled.View`
  flex-direction: row;
`;

/** Takes no width from its neighbour, so that the higher of the two decides. */
const Shape = styled.View<{ $aspectRatio?: number }>`
  flex-shrink: 0;
  width: 100%;
  margin-right: -100%;
  aspect-ratio: ${({ $aspectRatio }) => $aspectRatio};
`;

const OverPicture = styled.View`
  flex-shrink: 0;
  justify-content: flex-end;
  width: 100%;
`;
