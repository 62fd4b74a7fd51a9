import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { crashReporter } from '~/platform/crashReporter';
import { App } from './App';

crashReporter.enable();

/** Android may start the app only to handle a message: then there is nothing to draw. */
const HeadlessCheck = ({ isHeadless }: { isHeadless?: boolean }) => (isHeadless ? null : createElement(App));

registerRootComponent(HeadlessCheck);
