import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { useHasBeenOpened } from '~/core/hooks/useHasBeenOpened';
import { handleDataMessage } from '~/notifications/handleDataMessage';
import { crashReporter } from '~/platform/crashReporter';
import { keepLaunchScreen } from '~/platform/launchScreen';
import { pushMessages } from '~/platform/pushMessages';
import { App } from './App';

keepLaunchScreen();
crashReporter.enable();
pushMessages.setBackgroundHandler(handleDataMessage);

/** The system may start the app only to handle a message: then there is nothing to draw. */
const HeadlessCheck = () => (useHasBeenOpened() ? createElement(App) : null);

registerRootComponent(HeadlessCheck);
