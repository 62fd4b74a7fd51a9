import { Modal, type ModalProps, Platform } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SnackbarHost } from '~/app/atoms/SnackbarHost/SnackbarHost';

/** The system's window for a dialog. Gestures need a root of their own in it. */
export const ModalWindow = ({ children, ...props }: ModalProps) => (
  <Modal transparent animationType="fade" {...props}>
    <GestureHandlerRootView style={{ flex: 1 }}>
      {children}
      {Platform.OS === 'android' && <SnackbarHost isInDialog />}
    </GestureHandlerRootView>
  </Modal>
);
