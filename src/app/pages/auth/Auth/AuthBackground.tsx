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

  if (video && !hasVideoPlaybackError) {
    return (
      <Film>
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
          style={{ opacity: 0.7 }}
          onVideoError={() => setHasVideoPlaybackError(true)}
        />
      </Film>
    );
  }
  return needsPicture && (setting || !isSettingLoading) ? <LandingPicture setting={setting} /> : null;
}

/** Paler than it was filmed. */
const Film = styled.View.attrs({ 'aria-hidden': true, pointerEvents: 'none' })`
  position: absolute;
  inset: 0;
  background-color: ${({ theme }) => theme.colors.text.overMedia};
`;
