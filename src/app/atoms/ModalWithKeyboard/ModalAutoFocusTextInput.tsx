import { SimpleTextInput, type SimpleTextInputProps } from '~/app/atoms/SimpleTextInput/SimpleTextInput';
import { os } from '~/platform/os';
import { useAutoFocusTextInputInModal } from './AutoFocusTextInputInModalProvider';

/**
 * The field that a `ModalWithKeyboard` focuses when it opens. Android shows the keyboard only once the dialog's window
 * is there, so the field waits for the dialog.
 */
export function ModalAutoFocusTextInput(props: Omit<SimpleTextInputProps, 'ref'>) {
  const { textInputRef } = useAutoFocusTextInputInModal();
  return <SimpleTextInput {...props} ref={textInputRef} autoFocus={os === 'ios'} />;
}
