import type { ComponentProps } from 'react';
import { Banner } from '~/app/atoms/Banner/Banner';
import type { BaseVideo } from '../documents';
import { VideoBackgroundWithAnimation } from './VideoBackgroundWithAnimation';

type VideoProps = ComponentProps<typeof VideoBackgroundWithAnimation>;
type BannerProps = ComponentProps<typeof Banner>;

type BannerIllustrationProps = Omit<VideoProps, 'video' | 'aspectRatio'> & {
  video?: BaseVideo | null;
  videoAspectRatio?: VideoProps['aspectRatio'];
  bannerImageHeight?: BannerProps['imageHeight'];
  bannerImageGradientColors?: BannerProps['imageGradientColors'];
};

/** The top of a detail page: its teaser video, or its picture where there is none. */
export function BannerIllustration({
  video,
  videoAspectRatio,
  bannerImageHeight,
  bannerImageGradientColors,
  ...props
}: BannerIllustrationProps) {
  if (video) return <VideoBackgroundWithAnimation {...props} video={video} aspectRatio={videoAspectRatio} />;
  const { thumbnailUrl, style, children } = props;
  return (
    <Banner
      thumbnailUrl={thumbnailUrl}
      style={style}
      imageHeight={bannerImageHeight}
      imageGradientColors={bannerImageGradientColors}
    >
      {children}
    </Banner>
  );
}
