import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import { tap } from 'rxjs';
import { createListeners } from '~/platform/createListeners';

const listeners = createListeners<void>();
let isBroken = false;

/** Calls the listener when the server answers after it could not be reached. Gives the function that removes it. */
export const onConnectionBack = listeners.add;

function noteAnswer() {
  if (!isBroken) return;
  isBroken = false;
  listeners.emit();
}

/** Notices whether the server answers. */
export const connectionLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap({
      next: noteAnswer,
      error(error) {
        if (CombinedGraphQLErrors.is(error)) noteAnswer();
        // What the app repeats by itself is repeated when the connection is back. If its failures counted, one that always
        // fails beside one that succeeds would start both again without end.
        else if (!operation.getContext().ignoreNetworkError) isBroken = true;
      },
    }),
  ),
);
