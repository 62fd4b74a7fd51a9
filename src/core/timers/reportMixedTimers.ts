import { handleError } from '~/core/errors/handleError';

/**
 * Hands `handleError` an error whose `context` names the refused action.
 */
export const reportMixedTimers = (context: string) =>
  handleError({ record: { error: new Error('Timers of different types have been mixed up'), context } });
