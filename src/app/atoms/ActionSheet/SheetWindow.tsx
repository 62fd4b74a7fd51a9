import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { TopLayer } from '~/app/atoms/TopLayer/TopLayer';

type SheetWindowProps = { children: ReactNode; onRequestClose: () => void };

/**
 * Not the system's modal window: a row may open the camera or an alert at once, which iOS refuses
 * while such a window closes.
 */
export function SheetWindow({ children, onRequestClose }: SheetWindowProps) {
  const goBack = useEffectEvent(() => {
    onRequestClose();
    return true;
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => goBack());
    return () => subscription.remove();
  }, []);

  return (
    <TopLayer>
      <View style={StyleSheet.absoluteFill} accessibilityViewIsModal>
        {children}
      </View>
    </TopLayer>
  );
}
