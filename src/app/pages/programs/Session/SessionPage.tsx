import { useLingui } from '@lingui/react';
import { useEffect, useEffectEvent, useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { FailedPage } from '~/app/atoms/ErrorPage/FailedPage';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { useAskBeforeLeaving } from '~/core/hooks/useAskBeforeLeaving';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { useStopwatchTimer } from '~/core/timers/useStopwatchTimer';
import { readPageContext } from '~/features/catalogue/lists/readPageContext';
import { useEnrollToProgramOnApp } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { ProgramContextProvider } from '~/features/programs/ProgramContext';
import { SessionContextProvider } from '~/features/programs/SessionContext';
import { useSession } from '~/features/programs/session/useSession';
import { useSessionTimerId } from '~/features/programs/session/useSessionTimerId';
import { ShareBottomSheetContextProvider } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { getPreviousScreenName } from '~/navigation/navigationState';
import type { ScreenProps } from '~/navigation/routes';
import { SessionActiveTimeTimer } from './SessionActiveTimeTimer';
import { SessionContent } from './SessionContent';
import { SessionHeaderTitle } from './SessionHeaderTitle';

/** One session of a program: videos to follow, or sets of exercises that are timed. */
export function SessionPage({ route: { params }, navigation }: ScreenProps<'Session'>) {
  const { i18n } = useLingui();
  const { id, programId, categoryId } = params;
  const { session, program, categoryName, hasFailed, loading, refetch, ...details } = useSession({
    id,
    programId,
    categoryId,
  });

  // It goes on while the app is away or closed.
  const activeTimeTimerId = useSessionTimerId(id);
  const activeTime = useStopwatchTimer(activeTimeTimerId);
  const isSessionActiveTimeRunning = activeTime.status === 'RUNNING';
  useAskBeforeLeaving({
    // The press on "done" has kept the time already.
    isOn: isSessionActiveTimeRunning && !session?.isDone,
    title: i18n._('Leave session?'),
    message: i18n._("If you leave the session, your data will not be saved. Don't forget to validate your session!"),
    stayLabel: i18n._('Stay'),
    onLeave: activeTime.cancel,
  });

  const names = {
    categoryName,
    programName: program?.title.localized ?? '',
    sessionName: session?.name.localized ?? '',
  };
  useLogVisit({
    logVisit: () => analytics.logSessionVisit({ ...names, fromPage: getPreviousScreenName(navigation.getState()) }),
    logLeave: ({ timeSpentOnPage }) => analytics.logSessionLeave({ ...names, timeSpentOnPage }),
    subject: names.programName && names.sessionName && `${names.programName} ${names.sessionName}`,
  });

  const { enrollToProgram } = useEnrollToProgramOnApp({
    programId,
    programTitle: program?.title,
    myEnrollmentStatus: program?.myEnrollmentStatus,
    isEnrollmentAfterFirstDoneSession: true,
  });
  const hasBeenOpened = useRef(false);
  const enrollOnOpening = useEffectEvent(() => {
    if (hasBeenOpened.current) return;
    hasBeenOpened.current = true;
    if (program?.myEnrollmentStatus === null) void enrollToProgram('session_opened', ProgramEnrollmentStatus.Pending);
  });
  const isProgramUpToDate = !!program && !loading;
  useEffect(() => {
    if (isProgramUpToDate) enrollOnOpening();
  }, [isProgramUpToDate]);

  if (hasFailed) {
    return (
      <FailedPage
        navigationTabRef={readPageContext(params.pageContext).pageContext}
        refetch={refetch}
        isRefetching={loading}
      />
    );
  }
  return (
    <PageWithHeader
      navigationTabRef={readPageContext(params.pageContext).pageContext}
      customTitle={names.programName}
      withoutTitle
      headerLeftNode={<HeaderLeftButtons />}
      headerCenterNode={session?.exerciseList && <SessionHeaderTitle title={names.programName} />}
      headerRightNode={isSessionActiveTimeRunning && <SessionActiveTimeTimer timerId={activeTimeTimerId} />}
      withHeaderBottomShadow
      loading={!program || !session}
    >
      {program && session && (
        <ProgramContextProvider program={program}>
          <SessionContextProvider session={session}>
            <ShareBottomSheetContextProvider
              initialBottomSheetStep="video_content"
              description={names.sessionName}
              previewType="session"
              shareDefaultLink={details.shareSessionLink}
              isShareDefaultLinkLoading={details.isLoadingShortLink}
            >
              <SessionContent
                {...details}
                session={session}
                refetch={refetch}
                enrollToProgram={enrollToProgram}
                activeTimeTimerId={activeTimeTimerId}
              />
            </ShareBottomSheetContextProvider>
          </SessionContextProvider>
        </ProgramContextProvider>
      )}
    </PageWithHeader>
  );
}
