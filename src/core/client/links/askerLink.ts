import { ApolloLink } from '@apollo/client/link';
import { catchError, map, of, throwError } from 'rxjs';
import type { Identity } from '~/platform/identity/types';

/**
 * Remembers who asks. What arrives when they have gone becomes an answer without data: it may neither enter the cache
 * of the next user nor end their session. What nobody asked is public and stays, except that it can't end a session.
 */
export const createAskerLink = (identity: Pick<Identity, 'currentUser'>) =>
  new ApolloLink((operation, forward) => {
    const asker = identity.currentUser?.uid;

    function isForSomeoneGone() {
      const hasChanged = identity.currentUser?.uid !== asker;
      if (hasChanged && !asker) operation.setContext({ ignoreExpiredSession: true });
      return hasChanged && asker !== undefined;
    }

    return forward(operation).pipe(
      map(answer => (isForSomeoneGone() ? {} : answer)),
      catchError(error => (isForSomeoneGone() ? of({}) : throwError(() => error))),
    );
  });
