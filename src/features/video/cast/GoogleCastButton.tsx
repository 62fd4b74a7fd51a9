/*
 * Renders the cast icon that lies over a player. A press goes to useGoogleCast, which decides
 * between connecting, loading the video and opening the controls, and which reports the video's
 * state on the television through onChangeVideoCastState. The hook lives in this button, so the
 * television is followed only while the button stays mounted.
 */
import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { cast } from '~/platform/cast';
import type { BaseVideo } from '../documents';
import type { VideoState } from '../VideoState';
import { type ButtonPlace, getGoogleCastButtonStyle } from './getGoogleCastButtonStyle';
import { useGoogleCast } from './useGoogleCast';

type GoogleCastButtonProps = ButtonPlace & {
  video: BaseVideo;
  title?: string;
  /**
   * Also gets PAUSED on mount while this video isn't being cast, and once more on unmount.
   */
  onChangeVideoCastState: (state: VideoState) => void;
};

/** Puts a player's video on a television. */
export function GoogleCastButton({ video, title, onChangeVideoCastState, ...place }: GoogleCastButtonProps) {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  const { onPress } = useGoogleCast({ video, title, onChangeVideoState: onChangeVideoCastState });
  return (
    <AppPressable
      accessibilityLabel={i18n._('Watch on a television')}
      hitSlop={16}
      onPress={onPress}
      style={[{ position: 'absolute' }, getGoogleCastButtonStyle(place)]}
    >
      <cast.CastIcon color={overMedia} />
    </AppPressable>
  );
}
