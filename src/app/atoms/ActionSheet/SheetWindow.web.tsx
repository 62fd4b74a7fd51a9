import type { ReactNode } from 'react';
import { ModalWindow } from '~/app/atoms/Modal/ModalWindow';

type SheetWindowProps = { children: ReactNode; onRequestClose: () => void };

/** A dialog's window, which keeps the keyboard's focus inside and closes on Escape. The sheet slides in by itself. */
export const SheetWindow = (props: SheetWindowProps) => <ModalWindow animationType="none" {...props} />;
