import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useRef } from 'react';
import { analytics } from '~/analytics/analytics';
import type { EnrollmentType } from '~/analytics/events/trainingEvents';
import { sendStored } from '~/core/client/outbox';
import type { StoredRequest } from '~/core/client/storedRequests';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { deleteRecommendationFromCache } from '~/features/recommendations/deleteRecommendationFromCache';
import { useMarkMySpaceFilled } from '~/navigation/firstScreen/useMarkMySpaceFilled';
import { PageName } from '~/navigation/NavigationTabRef';
import { markCachedSessionsUndone, readCachedMarks } from '../cachedMarks';
import { deleteSubsequentProgramFromCache } from '../subsequent/deleteSubsequentProgramFromCache';
import { ENROLL_TO_PROGRAM, ENROLL_TO_PROGRAM_FRAGMENT } from './documents';
import { useMyProgramCacheRefresh } from './useMyProgramCacheRefresh';
import { useUpdateEnrolledProgramInCache } from './useUpdateEnrolledProgramInCache';

export type EnrollToProgram = (
  enrollmentType: EnrollmentType,
  status: ProgramEnrollmentStatus,
  /** The request, if it lies on the device already. */
  stored?: StoredRequest,
) => Promise<{ didEnrollTo?: ProgramEnrollmentStatus }>;

type Options = {
  /** Missing while the program loads. */
  programId?: string;
  myEnrollmentStatus?: ProgramEnrollmentStatus | null;
  programTitle?: { localized: string };
  /** What was done so far stays done. */
  isEnrollmentAfterFirstDoneSession?: boolean;
};

export const getEnrollmentPlace = (programId: string) => `enrolment ${programId}`;

/**
 * Lets the user join a program ("CONFIRMED") or leave it. Whoever only looks around in one is enrolled silently
 * ("PENDING"). It shows at once on all screens, and is taken back when the server refuses.
 */
export function useEnrollToProgramOnApp({
  programId,
  myEnrollmentStatus,
  programTitle,
  isEnrollmentAfterFirstDoneSession = false,
}: Options) {
  const client = useApolloClient();
  const [changeEnrollment] = useChange(ENROLL_TO_PROGRAM);
  const { refetchMyProgramProgress } = useMyProgramCacheRefresh();
  const { updateInCache, refetchIfMissing } = useUpdateEnrolledProgramInCache(programId);
  const markMySpaceFilled = useMarkMySpaceFilled();
  /** A second press before the screen shows the first. */
  const runningStatus = useRef<ProgramEnrollmentStatus | null>(undefined);
  const programName = programTitle?.localized || 'unknown';
  const { Confirmed, Pending } = ProgramEnrollmentStatus;

  function writeStatus(cache: ApolloCache, id: string, status: ProgramEnrollmentStatus | null) {
    const known = cache.readFragment({ id: `Program:${id}`, fragment: ENROLL_TO_PROGRAM_FRAGMENT });
    // The user has joined since the silent enrolment was sent.
    if (status === Pending && known?.myEnrollmentStatus === Confirmed) return;
    cache.writeFragment({
      id: `Program:${id}`,
      fragment: ENROLL_TO_PROGRAM_FRAGMENT,
      data: { __typename: 'Program', id, myEnrollmentStatus: status },
    });
    if (status === Confirmed) {
      updateInCache(cache, 'move-to-top');
      deleteRecommendationFromCache(cache, item => !('content' in item) || item.content.program?.id !== id);
      deleteSubsequentProgramFromCache({ cache, programId: id });
    } else if (status === null) updateInCache(cache, 'remove');
  }

  async function change(id: string, status: ProgramEnrollmentStatus | null, stored?: StoredRequest) {
    if (runningStatus.current === status) return false;
    runningStatus.current = status;
    const place = status === Pending ? undefined : getEnrollmentPlace(id);
    // Those of now: a session that is marked while the answer is on its way stays done.
    const earlierMarks =
      status === Confirmed && !isEnrollmentAfterFirstDoneSession ? readCachedMarks(client.cache, id) : [];
    try {
      const options = {
        optimisticResponse: { enrollToProgram: true },
        update(cache: ApolloCache) {
          writeStatus(cache, id, status);
          markCachedSessionsUndone(cache, earlierMarks);
        },
      };
      const variables = { programId: id, isEnrolled: status !== null, status: status ?? undefined };
      const { data } = stored
        ? await sendStored(client, stored, options)
        : await changeEnrollment(variables, { ...options, place });
      if (!data) return false;
      if (status === Confirmed) {
        // At once: the progress may take long, and the app may end before.
        markMySpaceFilled();
        refetchIfMissing();
      }
      await refetchMyProgramProgress(id);
      return true;
    } finally {
      if (runningStatus.current === status) runningStatus.current = undefined;
    }
  }

  async function enrollToProgram(
    enrollmentType: EnrollmentType,
    status: ProgramEnrollmentStatus,
    stored?: StoredRequest,
  ) {
    if (!programId) return {};
    if (myEnrollmentStatus === status || myEnrollmentStatus === Confirmed) {
      if (status === Confirmed) markMySpaceFilled();
      return {};
    }
    if (!(await change(programId, status, stored))) return {};
    if (status === Confirmed) {
      toast.showSuccess(i18n._('You joined the program'));
      void analytics.logProgramEnrollment({ pageName: PageName.Training, programId, programName, enrollmentType });
    }
    return { didEnrollTo: status };
  }

  async function unenrollFromProgram(unenrollmentReason: string | null) {
    if (!programId || !myEnrollmentStatus) return false;
    if (!(await change(programId, null))) return false;
    toast.showSuccess(i18n._('You are unsubscribed'));
    void analytics.logProgramUnenrollment({ pageName: PageName.Training, programName, programId, unenrollmentReason });
    return true;
  }

  return { enrollToProgram, unenrollFromProgram };
}
