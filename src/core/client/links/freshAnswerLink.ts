import { ApolloLink } from '@apollo/client/link';
import { OperationTypeNode } from 'graphql';
import { concatMap, finalize, type Observable, of } from 'rxjs';
import { askAgain } from '../askAgain';

const MOST_REPETITIONS = 2;

/**
 * Keeps older answers from taking back what the user has changed: a question that was on its way while a change ended is
 * asked again before its answer reaches the cache. Where changes follow one another without a pause the answer goes
 * through after a while, and the screens that show it ask once more.
 */
export function createFreshAnswerLink() {
  let endedCount = 0;

  return new ApolloLink((operation, forward) => {
    const { client, operationType, query } = operation;
    const { changesNothingShown, isNeverChanged } = operation.getContext();
    if (changesNothingShown || isNeverChanged) return forward(operation);

    function ask(repetitionsLeft: number): Observable<ApolloLink.Result> {
      const countBefore = endedCount;
      return forward(operation).pipe(
        concatMap(answer => {
          if (endedCount === countBefore) return of(answer);
          if (repetitionsLeft > 0) return ask(repetitionsLeft - 1);
          // Not at once: whoever asks the same before this answer has arrived gets it too.
          setTimeout(() => void askAgain(client, [query]));
          return of(answer);
        }),
      );
    }
    return operationType === OperationTypeNode.MUTATION
      ? forward(operation).pipe(finalize(() => endedCount++))
      : ask(MOST_REPETITIONS);
  });
}
