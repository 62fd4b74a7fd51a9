import { Modal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** The system's window for a dialog. Gestures need a root of their own in it. */
export const ModalWindow = ({ children, ...props }: ModalProps) => (
  <Modal transparent animationType="fade" {...props}>
    <GestureHandlerRootView style={{ flex: 1 }}>{children}</GestureHandlerRootView>
  </Modal>
);
