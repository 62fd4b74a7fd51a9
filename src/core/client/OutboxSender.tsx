import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { recordSilently } from '~/core/errors/recordSilently';
import { identity } from '~/platform/identity';
import { onConnectionBack } from './links/connectionLink';
import { deliverOutbox } from './outbox';

/**
 * Sends what earlier attempts have left: beside the start of the app, when its user signs in, when the app comes back to
 * the foreground and when the server answers again. Nothing tells when a server that has broken down works again, so
 * every minute, too. Draws nothing.
 */
export function OutboxSender() {
  const client = useApolloClient();

  useEffect(() => {
    const deliver = () => void deliverOutbox(client).catch(recordSilently('Sending stored requests'));
    const subscription = AppState.addEventListener('change', state => state === 'active' && deliver());
    const stops = [identity.onStateChange(user => user && deliver()), onConnectionBack(deliver)];
    const timer = setInterval(deliver, 60_000);
    return () => {
      clearInterval(timer);
      subscription.remove();
      for (const stop of stops) stop();
    };
  }, [client]);

  return null;
}
