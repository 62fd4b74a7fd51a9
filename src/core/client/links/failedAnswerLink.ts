import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import type { GraphQLFormattedError } from 'graphql';
import { catchError, throwError } from 'rxjs';

/** An answer to a batch is a list. */
function readErrors(bodyText: string): GraphQLFormattedError[] {
  try {
    const answers: { errors?: GraphQLFormattedError[] }[] = [JSON.parse(bodyText)].flat();
    return answers.flatMap(answer => answer.errors ?? []);
  } catch {
    // A proxy's page, for instance: it says no more than its status.
    return [];
  }
}

/**
 * The client library doesn't read the body of an answer with an error status, though it may hold the server's reasons.
 * They become the failure here, and the HTTP error its cause.
 */
export const failedAnswerLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    catchError((error: unknown) => {
      const errors = ServerError.is(error) ? readErrors(error.bodyText) : [];
      const failure =
        errors.length > 0 ? Object.assign(new CombinedGraphQLErrors({ errors }), { cause: error }) : error;
      return throwError(() => failure);
    }),
  ),
);
