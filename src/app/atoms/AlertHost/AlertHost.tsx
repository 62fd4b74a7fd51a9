import { useLingui } from '@lingui/react';
import { useSyncExternalStore } from 'react';
import { alertRequests } from '~/platform/alert/requests';
import type { AlertButton } from '~/platform/alert/types';
import { AlertDialog } from './AlertDialog';

/** Draws the alerts that the system doesn't, which is in the browser: one after the other, above open dialogs. */
export function AlertHost() {
  const { i18n } = useLingui();
  const [alert] = useSyncExternalStore(alertRequests.subscribe, alertRequests.get, alertRequests.get);
  if (!alert) return null;

  const { title, message, buttons = [{ text: i18n._('OK') }], cancelable, onDismiss } = alert;

  function press(button: AlertButton) {
    alertRequests.remove(alert);
    button.onPress?.();
  }

  function dismiss() {
    if (!cancelable) return;
    alertRequests.remove(alert);
    onDismiss?.();
  }

  return (
    <AlertDialog title={title} message={message} buttons={buttons} onButtonPress={press} onRequestClose={dismiss} />
  );
}
