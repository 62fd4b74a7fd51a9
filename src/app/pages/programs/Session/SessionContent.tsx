import { useStopwatchTimer } from '~/core/timers/useStopwatchTimer';
import type { EnrollToProgram } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { RestTimeModalContextProvider } from '~/features/programs/rest/RestTimeModalContext';
import type { useSession } from '~/features/programs/session/useSession';
import type { Session } from '~/features/programs/sessionDocuments';
import { ExerciseSession } from './ExerciseSession';
import { SessionFooter } from './SessionFooter';
import { SessionTitle } from './SessionTitle';
import { VideoSession } from './VideoSession';

type SessionContentProps = Pick<
  ReturnType<typeof useSession>,
  'tags' | 'refetch' | 'shareSessionLink' | 'isLoadingShortLink'
> & {
  session: Session;
  activeTimeTimerId: string;
  enrollToProgram: EnrollToProgram;
};

/** Sets of exercises, or videos, between the session's name and what ends it. */
export function SessionContent({
  session,
  tags,
  refetch,
  activeTimeTimerId,
  enrollToProgram,
  ...share
}: SessionContentProps) {
  const { status } = useStopwatchTimer(activeTimeTimerId);
  const title = <SessionTitle tags={tags} activeTimeTimerId={activeTimeTimerId} />;
  const footer = <SessionFooter {...share} activeTimeTimerId={activeTimeTimerId} />;

  if (!session.exerciseList) {
    return (
      <VideoSession
        videos={session.videos}
        refetch={refetch}
        enrollToProgram={enrollToProgram}
        title={title}
        footer={footer}
      />
    );
  }
  return (
    <RestTimeModalContextProvider isSessionActiveTimeRunning={status === 'RUNNING'}>
      <ExerciseSession
        exerciseList={session.exerciseList}
        refetch={refetch}
        activeTimeTimerId={activeTimeTimerId}
        title={title}
        footer={footer}
      />
    </RestTimeModalContextProvider>
  );
}
