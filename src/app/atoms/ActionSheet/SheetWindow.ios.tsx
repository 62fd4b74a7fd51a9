import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TopLayer } from '~/app/atoms/TopLayer/TopLayer';

type SheetWindowProps = { children: ReactNode; onRequestClose: () => void };

/** Not the system's modal window: a row may open the camera or an alert at once, which iOS refuses while one closes. */
export const SheetWindow = ({ children, onRequestClose }: SheetWindowProps) => (
  <TopLayer isModal>
    {/* One that draws nothing has no native view, which hears VoiceOver's gesture. */}
    <View collapsable={false} style={StyleSheet.absoluteFill} onAccessibilityEscape={onRequestClose}>
      {children}
    </View>
  </TopLayer>
);
