import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { CoverTitle, ThumbnailInfoGradient } from './CoverTitle';

type CardPictureProps = {
  url: string;
  /** Width over height. Known beforehand, so that nothing moves when the picture arrives. */
  aspectRatio: number;
  /** Painted over the picture. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Over the picture, at its lower end. */
  children?: ReactNode;
};

export const CardPicture = ({ url, aspectRatio, title, titleStyle, children }: CardPictureProps) => (
  <Frame style={{ aspectRatio }}>
    {url ? <AppImage source={url} recyclingKey={url} style={StyleSheet.absoluteFill} /> : null}
    {title ? (
      <ThumbnailInfoGradient>
        <CoverTitle style={titleStyle}>{title}</CoverTitle>
      </ThumbnailInfoGradient>
    ) : null}
    {children}
  </Frame>
);

const Frame = styled.View`
  width: 100%;
  justify-content: flex-end;
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;
