import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { PlayIcon } from '~/app/atoms/icons/interfaceIcons';
import { renderers } from './renderers/chooseRenderer';
import type { usePlayer } from './usePlayer';

type VideoProps = {
  player: ReturnType<typeof usePlayer>;
  customPlayIcon?: ReactNode;
  customLoader?: ReactNode;
};

/** What the player's frame shows over the poster: the video, or what one presses to start it. */
export function Video({ player, customPlayIcon, customLoader }: VideoProps) {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  const { type, mode, file, renderer, isPlaceholder, isWanted, isWaiting, isDue, playVideo } = player;
  const Renderer = renderers[type];

  return (
    <>
      {file && Renderer && (
        <Layer pointerEvents={mode === 'default' ? 'auto' : 'none'}>
          <Renderer {...renderer} file={file} />
        </Layer>
      )}
      {!isWanted && !isDue && !isPlaceholder && (
        <StartButton accessibilityLabel={i18n._('Play')} onPress={playVideo}>
          {customPlayIcon ?? <PlayIcon isPaused size={40} color={overMedia} />}
        </StartButton>
      )}
      {isWaiting && (
        <Centre pointerEvents="none">{customLoader ?? <ActivityIndicator size="large" color={overMedia} />}</Centre>
      )}
    </>
  );
}

const Layer = styled.View`
  position: absolute;
  inset: 0;
`;

const Centre = styled(View)`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
`;

const StartButton = styled(AppPressable)`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
`;
