import { wait } from '~/core/utils/promises';

type Settings = {
  msDelayBetweenSamples: number;
  samplesCount: number;
  /** Since 1970. */
  getServerMsTimestamp: () => Promise<number>;
};

type Sample = { roundtrip: number; offset: number };

const defaults: Settings = {
  msDelayBetweenSamples: 500,
  samplesCount: 10,
  getServerMsTimestamp: async () => {
    throw new Error('Missing getServerMsTimestamp in settings');
  },
};

/** A clock that follows the server's: how far the device's own is off is found by asking several times. */
export class SyncDate {
  /** The server's time less the device's, in milliseconds. */
  offset = 0;
  private isRunning = false;
  private current = defaults;

  constructor(settings: Partial<Settings> = {}) {
    this.settings = settings;
  }

  get isSyncing() {
    return this.isRunning;
  }

  get settings(): Settings {
    return this.current;
  }

  set settings(settings: Partial<Settings>) {
    if (settings.samplesCount !== undefined && settings.samplesCount <= 0) {
      throw new Error('samplesCount should be positive');
    }
    this.current = { ...this.current, ...settings };
  }

  now() {
    return Math.round(Date.now() + this.offset);
  }

  /** Without any answer the clock stays as it is. */
  async synchronize() {
    this.isRunning = true;
    const samples = await this.getAllSamples();
    if (samples.length > 0) this.offset = getOffset(samples);
    this.isRunning = false;
  }

  async getAllSamples() {
    const samples: Sample[] = [];
    for (let count = 0; count < this.settings.samplesCount; count++) {
      const sample = await this.getSample();
      if (sample) samples.push(sample);
      await wait(this.settings.msDelayBetweenSamples);
    }
    return samples;
  }

  /** Nothing when the server doesn't answer. */
  async getSample(): Promise<Sample | undefined> {
    const sentAt = Date.now();
    try {
      const serverTime = await this.settings.getServerMsTimestamp();
      const receivedAt = Date.now();
      const roundtrip = receivedAt - sentAt;
      return { roundtrip, offset: serverTime - receivedAt + roundtrip / 2 };
    } catch {
      return undefined;
    }
  }
}

/** Answers that took unusually long tell little. The others differ by chance. */
function getOffset(samples: Sample[]) {
  const roundtrips = samples.map(({ roundtrip }) => roundtrip).sort((a, b) => a - b);
  const average = getMean(roundtrips);
  const deviation = Math.sqrt(getMean(roundtrips.map(roundtrip => (roundtrip - average) ** 2)));
  const longest = getMedian(roundtrips) + deviation;
  return getMean(samples.filter(({ roundtrip }) => roundtrip <= longest).map(({ offset }) => offset));
}

const getMean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

function getMedian(sorted: number[]) {
  const middle = (sorted.length - 1) / 2;
  return (sorted[Math.floor(middle)] + sorted[Math.ceil(middle)]) / 2;
}
