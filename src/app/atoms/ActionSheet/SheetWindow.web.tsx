import type { ReactNode } from 'react';
import { Modal } from 'react-native';

type SheetWindowProps = { children: ReactNode; onRequestClose: () => void };

/** The toolkit's dialog keeps the keyboard's focus inside and closes on Escape. */
export const SheetWindow = (props: SheetWindowProps) => <Modal transparent {...props} />;
