import { type ReactNode, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PortalHost } from 'react-native-teleport';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';
import { useLyingOrientation } from '~/platform/deviceOrientation';
import { Screen } from './Screen';

type FullscreenVideoModalProps = {
  visible: boolean;
  /** Where a `MovableFrame` can show. */
  portalDestination: string;
  /** A wide video is shown lying, also on a phone that is held upright. */
  isWide: boolean;
  onRequestClose: () => void;
  /** Drawn over the video. */
  children: ReactNode;
};

/** Shows over the whole app what moves into it. */
export function FullscreenVideoModal({ visible, ...props }: FullscreenVideoModalProps) {
  // It closes only after the video has left: what is still inside would end with it.
  const [isOpen, setIsOpen] = useState(visible);
  useEffect(() => setIsOpen(visible), [visible]);
  return (
    <ModalWindow
      visible={isOpen}
      staysOverOtherPages
      onRequestClose={props.onRequestClose}
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
    >
      <Screen>{isOpen && <Stage {...props} />}</Screen>
    </ModalWindow>
  );
}

function Stage({ portalDestination, isWide, children }: Omit<FullscreenVideoModalProps, 'visible'>) {
  const turn = useTurn();
  return (
    <View style={[styles.stage, isWide && turn]}>
      <StatusBar hidden />
      <View style={styles.free}>
        <PortalHost name={portalDestination} style={fill} />
        {children}
      </View>
    </View>
  );
}

/** The app stays upright, so what is to lie is turned. It keeps clear of the camera at the phone's top. */
function useTurn(): ViewStyle | undefined {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const orientation = useLyingOrientation();
  if (orientation === 'PORTRAIT' || width > height) return;
  const isLeft = orientation === 'LANDSCAPE-LEFT';
  return {
    top: (height - width) / 2,
    left: (width - height) / 2,
    width: height,
    height: width,
    transform: [{ rotate: isLeft ? '90deg' : '-90deg' }],
    [isLeft ? 'paddingLeft' : 'paddingRight']: top,
  };
}

const styles = StyleSheet.create({
  free: { flex: 1 },
  stage: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});

/** In a browser the place is a plain element. */
const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const;
