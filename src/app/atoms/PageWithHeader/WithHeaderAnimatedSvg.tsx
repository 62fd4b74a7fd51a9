import type { ReactNode } from 'react';
import { View } from 'react-native';
import { HeaderCrossFade } from './HeaderCrossFade';

type WithColor = { color?: string | null };

/** Gives a drawing the header's colours, which cross-fade with scrolling. An explicit `color` serves both copies. */
export const WithHeaderAnimatedSvg =
  <Props extends object>(Drawing: (props: Props & WithColor) => ReactNode) =>
  (props: Props & WithColor) => (
    <View>
      <HeaderCrossFade>{color => <Drawing color={color} {...props} />}</HeaderCrossFade>
    </View>
  );
