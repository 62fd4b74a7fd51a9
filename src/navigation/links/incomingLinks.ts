import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { hasNavigator } from '../navigate';
import { handleUrlAction } from './handleUrlAction';
import { baseGetInitialURL, baseSubscribe } from './linkSources';
import { maskSecrets, maskSecretsInError } from './maskSecrets';
import { getPendingLink, setPendingLink, takePendingLink } from './pendingLink';

type Contexts = { log: string; failure: string };

const initial: Contexts = { log: 'Initial deeplink', failure: 'Handle url action in initial url' };
const running: Contexts = { log: 'Deeplink subscription', failure: 'Handle url action in subscribe listener' };

let reading: Promise<void> | undefined;

async function readInitialLink() {
  const url = await baseGetInitialURL();
  if (url) await isForScreen(url, initial);
}

/** What the navigator opens when it appears: the link that started the app or, later on, the one that still waits. */
export async function getInitialURL() {
  reading ??= readInitialLink();
  await reading;
  return getPendingLink();
}

/** The last navigator's. When it is known what a short link stands for, the one that heard of it may have gone. */
let openInNavigator: (url: string) => void;

/**
 * Tells the navigator of each link to open while the app runs. That of a signed-in user can open them all; others leave
 * them waiting. Gives the function that ends it.
 */
export function subscribe(listener: (url: string) => void, isAuthenticated = false) {
  openInNavigator = url => {
    if (isAuthenticated && hasNavigator()) takePendingLink();
    listener(url);
  };
  return baseSubscribe(async url => {
    if (await isForScreen(url, running)) openInNavigator(url);
  });
}

/** Carries out a link that is an action. Any other becomes the pending one. */
async function isForScreen(url: string, { log, failure }: Contexts) {
  const record = (event: string) => errorReporting.recordLog(`${event} ${maskSecrets(url)}`, { context: log });

  record('Got');
  if (await hasActed(url, failure)) {
    record('Handled');
    return false;
  }
  record('Open');
  setPendingLink(url);
  return true;
}

async function hasActed(url: string, context: string) {
  try {
    return (await handleUrlAction(url)).handled;
  } catch (error) {
    handleError({ record: { error: maskSecretsInError(error), context } });
    return false;
  }
}
