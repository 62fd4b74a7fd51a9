export type AlertButton = { text: string; onPress?: () => void; style?: 'default' | 'cancel' | 'destructive' };

export type AlertRequest = {
  title: string;
  message?: string;
  /** One "OK" when left out. */
  buttons?: AlertButton[];
  /** Whether a press beside the alert closes it. */
  cancelable?: boolean;
  /** The alert was closed without a button. */
  onDismiss?: () => void;
};
