import { createOutbox } from '../services/createOutbox';

const outbox = createOutbox('socialEvents');

let userId: string | undefined;
let isAdvertiserTrackingEnabled = false;

/** The social network's app events. Once started it runs until the app ends. */
export const socialEvents = {
  start: () => outbox.setEnabled(true),

  setAdvertiserTrackingEnabled(isEnabled: boolean) {
    isAdvertiserTrackingEnabled = isEnabled;
  },

  setUserId(id: string) {
    userId = id;
  },

  logEvent(name: string, parameters?: Record<string, string | number | boolean>) {
    outbox.add({ name, parameters, userId, isAdvertiserTrackingEnabled });
  },
};
