import { AppState } from 'react-native';
import { onConnectionBack } from './links/connectionLink';

/**
 * Calls the listener when what has failed may succeed: when the app comes back to the foreground and when the server
 * answers again. Nothing tells when a server that has broken down works again, so every minute, too, or as often as the
 * caller says, in ms. Gives the function that removes the listener.
 */
export function onNextChance(listener: () => void, interval = 60_000) {
  const subscription = AppState.addEventListener('change', state => state === 'active' && listener());
  const stop = onConnectionBack(listener);
  const timer = setInterval(listener, interval);
  return () => {
    clearInterval(timer);
    stop();
    subscription.remove();
  };
}
