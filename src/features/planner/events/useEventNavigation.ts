/*
 * Builds press handlers that open planned contents on the right page. Videos and recipes navigate
 * at once from the ids they are given. A program first needs its progression, either handed in by
 * the caller or fetched here, and then leads to the next session or to the program's page. The
 * loading flag covers only that fetch, so that the caller can show a loader.
 */
import { useApolloClient } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { getProgramProgression, type ProgramProgression } from '~/features/programs/programProgression';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { MY_PROGRAM_FULL_PROGRESSION } from '../documents';

type PlannedVideo = { videoContentId: string; programId?: string | null; sessionId?: string | null };

const pageContext = NavigationTabRef.Training;

/** Gives what opens a planned content: of a program the session that is next, of a session's video that session. */
export function useEventNavigation() {
  const client = useApolloClient();
  const navigation = useNavigation();
  const [isLoading, setIsLoading] = useState(false);

  // Gives undefined both when the program isn't found and when the query fails, so callers can't
  // tell the two apart. A failure is recorded but not thrown, and the flag is reset in either
  // case.
  async function fetchProgression(programId: string) {
    setIsLoading(true);
    try {
      const { data } = await client.query({
        query: MY_PROGRAM_FULL_PROGRESSION,
        variables: { programId },
        context: { ignoreNetworkError: true, silentErrorHandling: true, isFailureRecorded: true },
      });
      if (!data?.program) return undefined;
      const { expectedRegularSessionCount, myEnrollmentStatus, myProgress } = data.program;
      const isEnrolled = myEnrollmentStatus === ProgramEnrollmentStatus.Confirmed;
      return getProgramProgression(expectedRegularSessionCount, isEnrolled, myProgress);
    } catch (error) {
      recordSilently('Fetching program full progression in planner')(error);
    } finally {
      setIsLoading(false);
    }
  }

  /** A progression that the caller knows already isn't asked for. */
  const getGoToProgram =
    ({ id }: { id: string }, knownProgression?: ProgramProgression) =>
    async () => {
      const progression = knownProgression ?? (await fetchProgression(id));
      // The user may have left the page while the progression was loading; navigating then would
      // pull them away from where they are.
      if (!navigation.isFocused()) return;
      // Also taken without a progression, so a failed fetch still opens the program. focusOn is
      // 'bottom' only if a progression is known, and undefined otherwise.
      if (progression?.programState !== 'nextSessionAvailable') {
        navigate('Program', { id, pageContext, focusOn: progression && 'bottom' });
        return;
      }
      const { nextSession } = progression;
      // The state promises a next session, so a missing one is handled as an error and no page is
      // opened.
      if (!nextSession) {
        handleError({
          record: { error: new Error('No next session'), context: 'Navigation from Planner to Session' },
        });
        return;
      }
      navigate('Session', { id: nextSession.id, pageContext, programId: id });
    };

  const getGoToVideo =
    ({ videoContentId, programId, sessionId }: PlannedVideo) =>
    () => {
      // Both ids are needed for the session. With only one of them, the video opens alone in the
      // player.
      if (programId && sessionId) navigate('Session', { id: sessionId, pageContext, programId });
      else navigate('Player', { contentId: videoContentId, pageContext });
    };

  const getGoToRecipe = (id: string) => () => navigate('Recipe', { id, pageContext: NavigationTabRef.Nutrition });

  return { getGoToProgram, getGoToVideo, getGoToRecipe, isLoading };
}
