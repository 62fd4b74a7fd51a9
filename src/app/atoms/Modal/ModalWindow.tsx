import { Modal, Platform } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SnackbarHost } from '~/app/atoms/SnackbarHost/SnackbarHost';
import { DialogTurnContext } from './dialogTurns';
import type { ModalWindowProps } from './ModalWindowProps';
import { useDialogTurn } from './useDialogTurn';
import { useIsPageInFront } from './useIsPageInFront';

/** The system's window for a dialog. Gestures need a root of their own in it. */
export function ModalWindow({ visible = true, staysOverOtherPages = false, children, ...props }: ModalWindowProps) {
  const isPageInFront = useIsPageInFront(visible);
  const { isOpen, turn, endTurn } = useDialogTurn(visible && (isPageInFront || staysOverOtherPages));
  return (
    <Modal transparent animationType="fade" {...props} visible={isOpen} onDismiss={endTurn}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <DialogTurnContext.Provider value={turn}>{children}</DialogTurnContext.Provider>
        {Platform.OS === 'android' && <SnackbarHost isInDialog />}
      </GestureHandlerRootView>
    </Modal>
  );
}
