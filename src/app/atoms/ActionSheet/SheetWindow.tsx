import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';

/** A dialog's window, above those that are open already. */
export const SheetWindow = ModalWindow;
