import type { ReactNode } from 'react';
import { View } from 'react-native';
import { os } from '~/platform/os';

/** Above the bar that the renderer draws. */
const overVideo = os === 'android' ? { right: 14, bottom: 70, opacity: 0.9 } : { right: 14, bottom: 58, opacity: 0.8 };
const overPoster = { right: 18, bottom: 17, opacity: 1 };

type PlayerActionListContainerProps = {
  /** The video shows, no longer the poster. */
  isInVideoPlayer: boolean;
  children: ReactNode;
};

/** The player's lower right corner, for buttons that don't move the video. */
export const PlayerActionListContainer = ({ isInVideoPlayer, children }: PlayerActionListContainerProps) => (
  <View style={[{ position: 'absolute' }, isInVideoPlayer ? overVideo : overPoster]}>{children}</View>
);
