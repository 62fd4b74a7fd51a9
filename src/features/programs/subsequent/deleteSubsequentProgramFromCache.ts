import type { ApolloCache } from '@apollo/client';
import { firstSubsequentPrograms, GET_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS } from './documents';

/** A program that the user has joined is no longer one to follow. */
export function deleteSubsequentProgramFromCache({ cache, programId }: { cache: ApolloCache; programId: string }) {
  cache.updateQuery(
    { query: GET_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS, variables: firstSubsequentPrograms },
    list =>
      list?.me && {
        ...list,
        me: {
          ...list.me,
          recommendedSubsequentPrograms: list.me.recommendedSubsequentPrograms.filter(
            ({ program }) => program.id !== programId,
          ),
        },
      },
  );
}
