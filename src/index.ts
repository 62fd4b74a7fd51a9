import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { followTimeZone } from '~/core/dates/followTimeZone';
import { useHasBeenOpened } from '~/core/hooks/useHasBeenOpened';
import { notifSettingSelector } from '~/features/planner/plannerEventsSlice';
import { handleDataMessage } from '~/notifications/handleDataMessage';
import { crashReporter } from '~/platform/crashReporter';
import { keepLaunchScreen } from '~/platform/launchScreen';
import { behaveAsPhone } from '~/platform/layout';
import { removeLeftCopies } from '~/platform/photoPicker/removeCopy';
import { pushMessages } from '~/platform/pushMessages';
import { App } from './App';
import { store, waitReduxHydration } from './store';

// Before any screen listens for the user's return, and looks at the clock.
followTimeZone();
keepLaunchScreen();
behaveAsPhone();
crashReporter.enable();
removeLeftCopies();
pushMessages.setBackgroundHandler(async message => {
  // The message may have started the app.
  await waitReduxHydration();
  await handleDataMessage(message, notifSettingSelector(store.getState()));
});

/** The system may start the app only to handle a message: then there is nothing to draw. */
const HeadlessCheck = () => (useHasBeenOpened() ? createElement(App) : null);

registerRootComponent(HeadlessCheck);
