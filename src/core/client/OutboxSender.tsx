import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { identity } from '~/platform/identity';
import { askUnsure } from './askAgain';
import { onNextChance } from './onNextChance';
import { deliverOutbox } from './outbox';

/**
 * Sends what earlier attempts have left, and then asks for what they have left unsure: beside the start of the app, when
 * its user signs in, and at each next chance. Draws nothing.
 */
export function OutboxSender() {
  const client = useApolloClient();

  useEffect(() => {
    const deliver = () =>
      void deliverOutbox(client)
        .catch(recordSilently('Sending stored requests'))
        .then(() => askUnsure(client));
    const stops = [identity.onStateChange(user => user && deliver()), onNextChance(deliver)];
    return () => {
      for (const stop of stops) stop();
    };
  }, [client]);

  return null;
}
