import { useNullableProgramContext } from '~/features/programs/ProgramContext';
import { useNullableSessionContext } from '~/features/programs/SessionContext';

/** What analytics learns of a video: also the session and the program that it is watched in. */
export function useWatchedVideo(videoId: string) {
  const { session } = useNullableSessionContext();
  const program = useNullableProgramContext()?.program;
  return {
    videoId,
    sessionId: session?.id,
    sessionName: session?.name.localized,
    programId: program?.id,
    programName: program?.title.localized,
  };
}
