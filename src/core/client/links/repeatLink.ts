import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import { randomUUID } from 'expo-crypto';
import { OperationTypeNode } from 'graphql';
import { catchError, tap, throwError } from 'rxjs';
import { askAgain } from '../askAgain';

/** The user waits for the end of a second attempt. */
const LONGEST_SECOND_ATTEMPT = 5000;

/**
 * Sends a change to which no answer came once more. Perhaps only the answer was lost: both attempts have one key, so the
 * server carries them out once. What the server has refused stays refused. What is on screen is asked for again after the
 * second attempt's answer: other changes may have come between the two.
 */
export const repeatLink = new ApolloLink((operation, forward) => {
  if (operation.operationType !== OperationTypeNode.MUTATION) return forward(operation);
  const { idempotencyKey = randomUUID(), hasUpload } = operation.getContext();
  operation.setContext({ idempotencyKey });
  if (hasUpload) return forward(operation);

  return forward(operation).pipe(
    catchError(error => {
      if (CombinedGraphQLErrors.is(error)) return throwError(() => error);
      const { timeout = LONGEST_SECOND_ATTEMPT } = operation.getContext();
      operation.setContext({ timeout: Math.min(timeout, LONGEST_SECOND_ATTEMPT) });
      // What is asked before the change has ended would be asked again.
      return forward(operation).pipe(tap(() => void setTimeout(() => void askAgain(operation.client))));
    }),
  );
});
