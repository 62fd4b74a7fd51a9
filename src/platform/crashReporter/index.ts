import { storage } from '~/platform/storage';
import { createBatchSender } from '../services/createBatchSender';
import { postToService } from '../services/postToService';
import { listenToUncaughtErrors } from './listenToUncaughtErrors';

const CRASH_KEY = 'crashReporter.lastCrash';
const MAX_LOG_LINES = 100;

const SERVICE = 'crashReports';
const sender = createBatchSender(SERVICE);

let isEnabled = false;
let userId: string | undefined;
const attributes: Record<string, string> = {};
/** The last lines, sent with the next error. */
let logLines: string[] = [];

function createReport(error: unknown, details: { context?: string; isCrash?: boolean }) {
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
  const report = { name, message, stack, ...details, userId, attributes: { ...attributes }, logLines };
  logLines = [];
  return report;
}

async function storeCrash(error: unknown) {
  const report = { ...createReport(error, { isCrash: true }), at: new Date().toISOString() };
  await storage.setItem(CRASH_KEY, JSON.stringify(report));
}

/** Until the service has it, each start tries again. */
async function sendLastCrash() {
  const stored = await storage.getItem(CRASH_KEY);
  if (!stored) return;
  await postToService(SERVICE, [JSON.parse(stored)]);
  // This run may have crashed meanwhile.
  if ((await storage.getItem(CRASH_KEY)) === stored) await storage.removeItem(CRASH_KEY);
}

/** Reports errors and crashes. Sends nothing until it is enabled. */
export const crashReporter = {
  /** Also reports the crash that ended the last run. */
  enable() {
    if (isEnabled) return;
    isEnabled = true;
    sender.setEnabled(true);
    listenToUncaughtErrors({
      onError: error => sender.add(createReport(error, {})),
      onCrash: storeCrash,
    });
    sendLastCrash().catch(error => console.warn('The last crash could not be reported', error));
  },

  recordError: (error: unknown, context?: string) => sender.add(createReport(error, { context })),

  log(line: string) {
    logLines = [...logLines.slice(1 - MAX_LOG_LINES), line];
  },

  setAttribute(name: string, value: string) {
    attributes[name] = value;
  },

  /** Null once nobody is signed in. */
  setUserId(id: string | null) {
    userId = id ?? undefined;
  },
};
