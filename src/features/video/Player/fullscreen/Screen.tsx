import type { ReactNode } from 'react';
import { View } from 'react-native';

/** All of the device's screen. */
export const Screen = ({ children }: { children: ReactNode }) => (
  <View style={{ flex: 1, backgroundColor: 'black' }}>{children}</View>
);
