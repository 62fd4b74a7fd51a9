import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Portal } from 'react-native-teleport';

type MovableFrameProps = {
  /** Whether there is another place at all. Fixed for the frame's life: a change begins its content anew. */
  isMovable: boolean;
  /** The name of the place where the content shows; its own place when left out. */
  destination?: string;
  children: ReactNode;
};

/** Covers its parent. Its content can show elsewhere and goes on as it was: a page in it keeps running. */
export function MovableFrame({ isMovable, destination, children }: MovableFrameProps) {
  if (!isMovable) return <View style={StyleSheet.absoluteFill}>{children}</View>;
  return (
    <Portal hostName={destination} style={style}>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </Portal>
  );
}

/** In a browser it is a plain element, and the place that it goes to lets touches through. */
const style = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', pointerEvents: 'auto' } as const;
