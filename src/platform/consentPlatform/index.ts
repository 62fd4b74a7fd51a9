import { storage } from '~/platform/storage';
import { createListeners } from '../createListeners';
import type { Choices, ConsentScreen, UserChoices, UserStatus } from './types';

const KEY = 'consent';

const NOTHING_CHOSEN: Choices = {
  consent: { enabled: [], disabled: [] },
  legitimate_interest: { enabled: [], disabled: [] },
};

/** Absent until the user has chosen. */
let choices: UserChoices | undefined;
/** What held until the last reset. The screen that then asks again starts from it. */
let formerChoices: UserChoices | undefined;
let loading: Promise<void> | undefined;

let reportReady: () => void;
const ready = new Promise<void>(resolve => {
  reportReady = resolve;
});
let reportFailure: (error: unknown) => void;
const failure = new Promise<unknown>(resolve => {
  reportFailure = resolve;
});

const consentChanged = createListeners<void>();
const errors = createListeners<unknown>();

let screen: ConsentScreen | undefined;
const screenChanged = createListeners<void>();

function show(next: ConsentScreen | undefined) {
  screen = next;
  screenChanged.emit();
}

/** Choices that can't be made out are asked for again. */
function parse(stored: string): UserChoices | undefined {
  try {
    return JSON.parse(stored);
  } catch {
    return undefined;
  }
}

async function readChoices() {
  const stored = await storage.getItem(KEY);
  if (stored) choices ??= parse(stored);
}

function load() {
  loading ??= readChoices().catch(error => {
    loading = undefined;
    throw error;
  });
  return loading;
}

/** An id that stands in both lists was refused first and accepted since. */
function settle({ enabled, disabled }: Choices['consent']) {
  return { enabled: [...new Set(enabled)], disabled: disabled.filter(id => !enabled.includes(id)) };
}

const settleBoth = ({ consent, legitimate_interest }: Choices): Choices => ({
  consent: settle(consent),
  legitimate_interest: settle(legitimate_interest),
});

function withGlobal({ consent, legitimate_interest }: Choices) {
  const refused = [...consent.disabled, ...legitimate_interest.disabled];
  const accepted = new Set([...consent.enabled, ...legitimate_interest.enabled]);
  return { consent, legitimate_interest, global: { enabled: [...accepted].filter(id => !refused.includes(id)) } };
}

/** Keeps the user's choices on the device, and says when to ask for them. The app draws the screens that ask. */
export const consentPlatform = {
  /** How it went is told by `whenReady` or `whenInitializationFails`. The local platform needs no key. */
  async initialize(_apiKey?: string) {
    try {
      await load();
      reportReady();
    } catch (error) {
      reportFailure(error);
    }
  },
  whenReady: () => ready,
  /** Gives what went wrong; waits for ever when nothing does. */
  whenInitializationFails: () => failure,

  /** For a platform that draws its own screens: the app's are in its language anyway. */
  setLanguage: async (_locale: string) => {},

  async shouldUserStatusBeCollected() {
    await load();
    return !choices;
  },

  async getUserStatus(): Promise<UserStatus> {
    await load();
    return {
      purposes: withGlobal(choices?.purposes ?? NOTHING_CHOSEN),
      vendors: withGlobal(choices?.vendors ?? NOTHING_CHOSEN),
    };
  },

  /** Replaces all choices and closes the screen that asked for them. They hold at once, even if they can't be kept. */
  async setUserStatus({ purposes, vendors }: UserChoices) {
    choices = { purposes: settleBoth(purposes), vendors: settleBoth(vendors) };
    show(undefined);
    consentChanged.emit();
    try {
      await storage.setItem(KEY, JSON.stringify(choices));
    } catch (error) {
      errors.emit(error);
    }
  },

  /** Forgets the choices, so that the next start asks again. */
  async reset() {
    await storage.removeItem(KEY);
    formerChoices = choices ?? formerChoices;
    choices = undefined;
  },

  /** Both give the function that removes the listener. */
  onConsentChanged: consentChanged.add,
  onError: errors.add,

  async showNoticeIfDue() {
    if (await consentPlatform.shouldUserStatusBeCollected()) show('notice');
  },
  showPreferences: () => show('preferences'),
};

/** The screen to draw now, for `useSyncExternalStore`. */
export const consentScreen = {
  get: () => screen,
  getAcceptedVendors: () => (choices ?? formerChoices)?.vendors.consent.enabled ?? [],
  subscribe: screenChanged.add,
  close: () => show(undefined),
};
