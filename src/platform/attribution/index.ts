import { getInstallationId } from '../installationId';
import { createBatchSender } from '../services/createBatchSender';
import { getFromService } from '../services/postToService';

/** Where this installation came from, as far as the service knows. */
export type Attribution = { network?: string; campaign?: string; adgroup?: string; creative?: string };

type Options = {
  appToken?: string;
  environment: 'production' | 'sandbox';
  socialAppId?: string;
  /** Write what the service tells to the console. */
  isVerbose?: boolean;
  onAttribution: (attribution: Attribution) => void;
};

const sender = createBatchSender('attribution');

let isStarted = false;
let onAttribution: Options['onAttribution'] | undefined;

let lastAnswer: Attribution | undefined;

async function getAttribution(timeout?: number) {
  if (!isStarted) return undefined;
  try {
    lastAnswer = await getFromService<Attribution>('attribution', { timeout });
  } catch {
    // What it has told before still holds.
  }
  return lastAnswer;
}

/** The id under which the service knows this device; null while it is not started. */
const getDeviceId = async () => (isStarted ? getInstallationId().catch(() => null) : null);

async function send(entry: Record<string, unknown>) {
  sender.add({ ...entry, deviceId: await getDeviceId() });
}

/** The attribution service. Sends and tells nothing until it is started. */
export const attribution = {
  start({ isVerbose, onAttribution: listener, ...settings }: Options) {
    isStarted = true;
    onAttribution = listener;
    sender.setEnabled(true);
    void send(settings);
    void getAttribution().then(current => {
      if (isVerbose) console.debug('Attribution', current);
      if (current) onAttribution?.(current);
    });
  },

  /** The service may pass on to its partners what it is told. */
  allowThirdPartySharing: () => void send({ thirdPartySharing: true }),

  /** As if it had never been started. The service hears one last thing: what it knows is no longer for its partners. */
  stop() {
    if (!isStarted) return;
    sender.setEnabled(false);
    sender.setEnabled(true);
    void send({ thirdPartySharing: false });
    isStarted = false;
    onAttribution = undefined;
  },

  removeListeners() {
    onAttribution = undefined;
  },

  /** Nothing while the service is not started or has never answered. Who signs up waits for it. */
  getAttribution: () => getAttribution(5000),
  getDeviceId,
};
