import { handleError } from '~/core/errors/handleError';

/** For failures that the user can do nothing about. */
export const recordSilently = (context: string) => (error: unknown) =>
  handleError({ record: { error, context }, errorMessageAlreadyShown: true });
