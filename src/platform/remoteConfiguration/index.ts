import { storage } from '~/platform/storage';
import { getFromService } from '../services/postToService';

type Values = Record<string, string | boolean | null | undefined>;

type Fetched = { values: Values; fetchedAt: number };

const KEY = 'remoteConfiguration';

let defaults: Values = {};
/** What the app reads, kept on the device for the next start. */
let active: Fetched | undefined;
/** The newest answer, not read before it is activated. */
let fetched: Fetched | undefined;
let hasLastFetchFailed = false;
let minimumFetchInterval = 0;
let loading: Promise<void> | undefined;

/** Values that can't be read count as never fetched. */
async function loadActive() {
  try {
    const stored = await storage.getItem(KEY);
    if (stored) active ??= { values: {}, fetchedAt: 0, ...JSON.parse(stored) };
  } catch (error) {
    console.warn('The stored remote configuration could not be read', error);
  }
}

function load() {
  loading ??= loadActive();
  return loading;
}

/** Asks for new values unless those at hand are younger than the given age, in milliseconds. */
async function fetchValues(maximumAge = minimumFetchInterval) {
  await load();
  const newest = fetched ?? active;
  if (newest && Date.now() - newest.fetchedAt < maximumAge) return;
  try {
    fetched = { values: await getFromService<Values>('remoteConfiguration'), fetchedAt: Date.now() };
    hasLastFetchFailed = false;
  } catch (error) {
    hasLastFetchFailed = true;
    throw error;
  }
}

/** Makes the newest answer the one that the app reads. Tells whether that changed a value. */
async function activate() {
  if (!fetched) return false;
  const hasChanged = JSON.stringify(fetched.values) !== JSON.stringify(active?.values);
  active = fetched;
  fetched = undefined;
  await storage.setItem(KEY, JSON.stringify(active));
  return hasChanged;
}

const read = (key: string) => active?.values[key] ?? defaults[key];

/** Values that change without a new build. A fetch fails when the service is away; what was read before stays. */
export const remoteConfiguration = {
  /** Also reads the values of earlier runs: wait for it before reading any. */
  async setDefaults(values: Values) {
    defaults = values;
    await load();
  },

  setMinimumFetchInterval(milliseconds: number) {
    minimumFetchInterval = milliseconds;
  },

  fetch: fetchValues,
  activate,
  async fetchAndActivate() {
    await fetchValues();
    return activate();
  },

  /** Empty when the key has no value. */
  getText: (key: string) => String(read(key) ?? ''),
  getBoolean: (key: string) => String(read(key)) === 'true',

  /** "no_fetch_yet" until this installation has got its first values. */
  getLastFetchStatus() {
    if (hasLastFetchFailed) return 'failure';
    return fetched || active ? 'success' : 'no_fetch_yet';
  },
};
