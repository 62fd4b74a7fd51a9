import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

/** Undoes the browser's look of a popover. */
const style = {
  height: '100%',
  padding: 0,
  border: 0,
  background: 'none',
  pointerEvents: 'none',
} as const;

/** A popover lies above everything, open dialogs included, wherever it stands in the page. */
export function TopLayer({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  return (
    <div popover="manual" ref={layer => layer?.showPopover()} style={{ ...style, width }}>
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        {children}
      </View>
    </div>
  );
}
