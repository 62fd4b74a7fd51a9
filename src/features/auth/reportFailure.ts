import { CombinedGraphQLErrors, LinkError, ServerError, ServerParseError } from '@apollo/client/errors';
import { handleError } from '~/core/errors/handleError';
import { withoutAnswer } from './authErrors';

/** The client tells the user of every failure but one: an answer that it can't read, as from a server that is down. */
const hasClientTold = (error: unknown) =>
  CombinedGraphQLErrors.is(error) || (LinkError.is(error) && !ServerError.is(error) && !ServerParseError.is(error));

/** For a failure that the caller has no words for: the user hears of it once. */
export function reportFailure(error: unknown, context: string) {
  if (hasClientTold(error)) return;
  handleError({ record: { error: withoutAnswer(error), context }, errorMessageKey: 'UNKNOWN_RETRY' });
}
