import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type ButtonPlace, getGoogleCastButtonStyle } from '../../cast/getGoogleCastButtonStyle';

/** The player's lower right corner, for buttons that don't move the video. In line with the cast button on its left. */
export function PlayerActionListContainer({ children, ...place }: ButtonPlace & { children: ReactNode }) {
  const { left, bottom, opacity } = getGoogleCastButtonStyle(place);
  const [right, above] = place.isInVideoPlayer ? [2, 10] : [6, 5];
  return <View style={{ position: 'absolute', right: left + right, bottom: bottom + above, opacity }}>{children}</View>;
}
