import { crashReporter } from '~/platform/crashReporter';

const MOST_ERRORS_KEPT = 20;

let lastErrors: Error[] = [];

const toError = (error: unknown) => (error instanceof Error ? error : new Error(String(error)));

/** The one way to the crash reporter. */
export const errorReporting = {
  recordError(error: unknown, { context }: { context: string }) {
    const recorded = toError(error);
    // Cancelled, not failed: its page has closed, for instance.
    if (recorded.name === 'AbortError') return;
    lastErrors = [...lastErrors, recorded].slice(-MOST_ERRORS_KEPT);
    crashReporter.recordError(recorded, context);
    if (__DEV__) console.warn(`[${context}]`, recorded);
  },

  recordLog(text: string, { context, noConsole }: { context: string; noConsole?: boolean }) {
    crashReporter.log(`[${context}] ${text}`);
    if (__DEV__ && !noConsole) console.info(`[${context}]`, text);
  },

  setAttribute: (name: string, value: string) => crashReporter.setAttribute(name, value),

  setUserId: (id: string | null) => crashReporter.setUserId(id),

  /** Oldest first. */
  getLastErrors: (): readonly Error[] => lastErrors,
};
