import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { ImageBackground } from '~/app/atoms/ImageBackground/ImageBackground';
import { useAnimatedHeader } from '~/app/atoms/PageWithHeader/AnimatedHeaderProvider';
import { type GradientColors, ShadowGradientOverlay } from '~/app/atoms/ShadowGradientOverlay/ShadowGradientOverlay';
import { useBannerDimensions } from './useBannerDimensions';

/** How many px a banner and the content under it overlap. */
export const BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX = 20;

type BannerProps = {
  thumbnailUrl?: string;
  /** Drawn over the lower part of the picture. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** For a picture that brings its own text. */
  noShadow?: boolean;
  imageHeight?: number;
  imageGradientColors?: GradientColors;
};

/** The picture at the top of a detail page, under the floating header. */
export function Banner({ thumbnailUrl, children, style, noShadow, imageHeight, imageGradientColors }: BannerProps) {
  const { isHeaderAnimatedBanner } = useAnimatedHeader();
  const { height } = useBannerDimensions();
  const [hasLoaded, setHasLoaded] = useState(false);
  return (
    <Picture
      isHeaderAnimated={isHeaderAnimatedBanner}
      height={imageHeight ?? height}
      source={thumbnailUrl}
      onLoad={() => setHasLoaded(true)}
      style={style}
    >
      {hasLoaded && !noShadow && <ShadowGradientOverlay gradientColors={imageGradientColors} />}
      {children}
    </Picture>
  );
}

/** Until the picture has come, its place carries the white texts that lie over it. */
const Picture = styled(ImageBackground)`
  align-items: center;
  justify-content: flex-end;
  background-color: ${({ theme }) => theme.colors.background.components.BannerPlaceholder};
`;
