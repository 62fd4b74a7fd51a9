import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

type TopLayerProps = {
  /** Keeps screen readers from what lies under it, on iOS. */
  isModal?: boolean;
  children: ReactNode;
};

/** Draws above the whole app and, on iOS, above open dialogs. Touches beside its children go through. */
export function TopLayer({ isModal = false, children }: TopLayerProps) {
  const layer = (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {children}
    </View>
  );
  return Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{layer}</FullWindowOverlay>
  ) : (
    layer
  );
}
