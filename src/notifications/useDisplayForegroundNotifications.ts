import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { i18n } from '~/core/translations/i18n';
import { notifSettingSelector } from '~/features/planner/plannerEventsSlice';
import { showAlert } from '~/platform/alert';
import type { AlertButton } from '~/platform/alert/types';
import { pushMessages } from '~/platform/pushMessages';
import type { PushMessage } from '~/platform/pushMessages/types';
import { systemLinks } from '~/platform/systemLinks';
import { handleDataMessage } from './handleDataMessage';
import { canHandleFirebaseNotificationOpen, handleFirebaseNotificationOpen } from './openNotification';

/** Shows the server's messages while the app is open: the system doesn't. */
export function useDisplayForegroundNotifications() {
  const store = useStore<Parameters<typeof notifSettingSelector>[0]>();

  useEffect(
    () =>
      pushMessages.onMessage(message => {
        if (message.notification) display(message, message.notification);
        else void handleDataMessage(message, notifSettingSelector(store.getState()));
      }),
    [store],
  );
}

function display(message: PushMessage, { title, body }: NonNullable<PushMessage['notification']>) {
  const follow = async () => {
    const target = await handleFirebaseNotificationOpen(message);
    // It comes back to the app like any other link.
    if (target) await systemLinks.open(target.deeplink);
  };
  const buttons: AlertButton[] = canHandleFirebaseNotificationOpen(message)
    ? [
        { text: i18n._('Skip'), style: 'cancel' },
        { text: i18n._('Go'), onPress: follow },
      ]
    : [{ text: i18n._('OK') }];
  showAlert({ title: title || i18n._('Message'), message: body, buttons, cancelable: true });
}
