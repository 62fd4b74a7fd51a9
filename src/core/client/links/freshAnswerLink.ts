import type { ApolloClient, DocumentNode } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { OperationTypeNode } from 'graphql';
import { concatMap, finalize, type Observable, of } from 'rxjs';
import { askAgain } from '../askAgain';

const MOST_REPETITIONS = 2;

/** Not at once: whoever asks the same before an answer has arrived gets that too. */
const askSoon = (client: ApolloClient, queries: DocumentNode[]) => setTimeout(() => void askAgain(client, queries));

/**
 * Keeps older answers from taking back what the user has changed: a question that was on its way while a change ended is
 * asked again before its answer reaches the cache. Where changes follow one another without a pause the answer goes
 * through after a while, and the screens that show it ask once more.
 *
 * A list may be wrong all the same: its first page came before a change that takes a row away or adds one, or the place of
 * its next page was counted during one. It is asked again once no change is under way.
 */
export function createFreshAnswerLink() {
  let startedCount = 0;
  let endedCount = 0;
  const miscountedLists = new Set<DocumentNode>();

  function askForMiscounted(client: ApolloClient) {
    if (startedCount > endedCount || miscountedLists.size === 0) return;
    askSoon(client, [...miscountedLists]);
    miscountedLists.clear();
  }

  return new ApolloLink((operation, forward) => {
    const { client, operationType, query, variables } = operation;
    const { changesNothingShown, isNeverChanged } = operation.getContext();
    if (changesNothingShown || isNeverChanged) return forward(operation);

    if (operationType === OperationTypeNode.MUTATION) {
      startedCount++;
      return forward(operation).pipe(
        finalize(() => {
          endedCount++;
          askForMiscounted(client);
        }),
      );
    }

    const endedBefore = endedCount;
    function ask(repetitionsLeft: number): Observable<ApolloLink.Result> {
      const countBefore = endedCount;
      return forward(operation).pipe(
        concatMap(answer => {
          const isOld = endedCount > countBefore;
          if (isOld && repetitionsLeft > 0) return ask(repetitionsLeft - 1);
          if ('offset' in variables && startedCount > (variables.offset > 0 ? endedBefore : endedCount)) {
            miscountedLists.add(query);
            askForMiscounted(client);
          } else if (isOld) askSoon(client, [query]);
          return of(answer);
        }),
      );
    }
    return ask(MOST_REPETITIONS);
  });
}
