import { createBatchSender } from '../services/createBatchSender';

const sender = createBatchSender('socialEvents');

let userId: string | undefined;
let isAdvertiserTrackingEnabled = false;

/** The social network's app events. Sends nothing until it is started, nor once it is stopped. */
export const socialEvents = {
  start: () => sender.setEnabled(true),
  stop: () => sender.setEnabled(false),

  setAdvertiserTrackingEnabled(isEnabled: boolean) {
    isAdvertiserTrackingEnabled = isEnabled;
  },

  /** Null once nobody is signed in. */
  setUserId(id: string | null) {
    userId = id ?? undefined;
  },

  logEvent(name: string, parameters?: Record<string, string | number | boolean>) {
    sender.add({ name, parameters, userId, isAdvertiserTrackingEnabled });
  },
};
