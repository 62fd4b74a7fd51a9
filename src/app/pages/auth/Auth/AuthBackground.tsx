import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import styled from 'styled-components/native';
import { useSetting } from '~/core/hooks/useSetting';
import { SettingName } from '~/core/schemaEnums';
import { Player } from '~/features/video/Player/Player';
import { useBaseVideo } from '~/features/video/useBaseVideo';
import { remoteConfiguration } from '~/platform/remoteConfiguration';
import { LandingPicture } from '../Landing/LandingPicture';

/** A silent film or, where there is none or it fails, a picture. */
export function AuthBackground() {
  const { width, height } = useWindowDimensions();
  const [hasVideoPlaybackError, setHasVideoPlaybackError] = useState(false);
  const { video, loading: isVideoLoading } = useBaseVideo(remoteConfiguration.getText('LANDING_VIDEO_ID'), true, {
    context: { silentErrorHandling: true, ignoreNetworkError: true },
  });
  const needsPicture = video ? hasVideoPlaybackError : !isVideoLoading;
  const { setting, loading: isSettingLoading } = useSetting(SettingName.LandingpageImage, {
    skip: !needsPicture,
    context: { ignoreNetworkError: true },
  });

  const isFilmShown = video && !hasVideoPlaybackError;
  return (
    <Ground>
      {isFilmShown && (
        <Player
          video={video}
          skipActivityTracking
          withoutBorder
          autoplay
          autoplayWhenRefocused
          loop
          muted
          aspectRatio={width / height}
          controls="none"
          backgroundColor="transparent"
          onVideoError={() => setHasVideoPlaybackError(true)}
        />
      )}
      {isFilmShown && <Veil />}
      {needsPicture && (setting || !isSettingLoading) && <LandingPicture setting={setting} />}
    </Ground>
  );
}

/** Carries the white texts until the film or picture has come. */
const Ground = styled.View.attrs({ 'aria-hidden': true, pointerEvents: 'none' })`
  position: absolute;
  inset: 0;
  background-color: ${({ theme }) => theme.colors.background.components.BannerPlaceholder};
`;

/** Makes the film paler than it was filmed. */
const Veil = styled.View`
  position: absolute;
  inset: 0;
  opacity: 0.3;
  background-color: ${({ theme }) => theme.colors.text.overMedia};
`;
