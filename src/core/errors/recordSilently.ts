import { errorReporting } from './errorReporting';

/** For failures that the user can do nothing about: `save().catch(recordSilently('Saving'))`. */
export const recordSilently = (context: string) => (error: unknown) => errorReporting.recordError(error, { context });
