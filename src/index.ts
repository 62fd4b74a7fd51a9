import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { handleDataMessage } from '~/notifications/handleDataMessage';
import { crashReporter } from '~/platform/crashReporter';
import { pushMessages } from '~/platform/pushMessages';
import { App } from './App';

crashReporter.enable();
pushMessages.setBackgroundHandler(handleDataMessage);

/** Android may start the app only to handle a message: then there is nothing to draw. */
const HeadlessCheck = ({ isHeadless }: { isHeadless?: boolean }) => (isHeadless ? null : createElement(App));

registerRootComponent(HeadlessCheck);
