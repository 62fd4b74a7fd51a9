import { ApolloLink } from '@apollo/client/link';
import { timeout } from 'rxjs';

/** Browsers and Android would wait for an answer for ever. */
const LONGEST_WAIT = 30_000;
const LONGEST_UPLOAD = 300_000;

/** Gives up after the time that the operation sets, from the search for a token to the answer. */
export const timeoutLink = new ApolloLink((operation, forward) => {
  const { timeout: ownLimit, hasUpload } = operation.getContext();
  return forward(operation).pipe(timeout(ownLimit ?? (hasUpload ? LONGEST_UPLOAD : LONGEST_WAIT)));
});
