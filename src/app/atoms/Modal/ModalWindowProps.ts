import type { ModalProps } from 'react-native';

export type ModalWindowProps = Omit<ModalProps, 'onDismiss'> & {
  /** Its owner closes it when another page opens. By default it is hidden then, until its page is back in front. */
  staysOverOtherPages?: boolean;
};
