import { getStringError } from './errorCatalogue';
import { errorReporting } from './errorReporting';
import { type ToastOptions, toast } from './toast';

type HandledError = {
  /** What the crash reporter gets. Without it the failure is only shown. */
  record?: { error: unknown; context: string };
  errorMessageKey?: string;
  errorMessage?: string;
  /** The user already knows, or need not know: record only. */
  errorMessageAlreadyShown?: boolean;
  toastOptions?: ToastOptions;
};

/** Tells the user once that something failed, and records why. */
export function handleError({
  record,
  errorMessageKey = 'UNKNOWN',
  errorMessage,
  errorMessageAlreadyShown,
  toastOptions,
}: HandledError) {
  if (!errorMessageAlreadyShown) toast.showError(errorMessage ?? getStringError(errorMessageKey), toastOptions);
  if (record) errorReporting.recordError(record.error, { context: record.context });
}
