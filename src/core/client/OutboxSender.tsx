import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { dateService } from '~/core/dates/dateService';
import { recordSilently } from '~/core/errors/recordSilently';
import { identity } from '~/platform/identity';
import { askAgain, askUnsure } from './askAgain';
import { onNextChance } from './onNextChance';
import { deliverOutbox } from './outbox';

/**
 * Sends what earlier attempts have left, and then asks for what they have left unsure: beside the start of the app, when
 * its user signs in, and at each next chance. The first one of a new day asks for all that screens show: pages may stay
 * open for days. Draws nothing.
 */
export function OutboxSender() {
  const client = useApolloClient();

  useEffect(() => {
    let lastDay = dateService.getToday();
    const ask = () => {
      const today = dateService.getToday();
      if (today === lastDay) return askUnsure(client);
      lastDay = today;
      return askAgain(client);
    };
    const deliver = () => void deliverOutbox(client).catch(recordSilently('Sending stored requests')).then(ask);
    const stops = [identity.onStateChange(user => user && deliver()), onNextChance(deliver)];
    return () => {
      for (const stop of stops) stop();
    };
  }, [client]);

  return null;
}
