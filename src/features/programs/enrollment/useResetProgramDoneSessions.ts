import { useApolloClient } from '@apollo/client/react';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { markCachedSessionsUndone, readCachedMarks } from '../cachedMarks';
import { RESET_PROGRAM_DONE_SESSIONS } from './documents';
import { useMyProgramCacheRefresh } from './useMyProgramCacheRefresh';
import { useUpdateEnrolledProgramInCache } from './useUpdateEnrolledProgramInCache';

/** Lets the user start a program again, who stays in it. */
export function useResetProgramDoneSessions(programId: string) {
  const client = useApolloClient();
  const [reset] = useChange(RESET_PROGRAM_DONE_SESSIONS, { context: { silentErrorHandling: true } });
  const { refetchMyProgramProgress } = useMyProgramCacheRefresh();
  const { updateInCache, refetchIfMissing } = useUpdateEnrolledProgramInCache(programId);

  return async function resetProgramDoneSessions() {
    // A finished program had left the programs in progress.
    const { data } = await reset({ programId }, { update: cache => updateInCache(cache, 'move-to-top') });
    if (!data) return;
    refetchIfMissing();
    markCachedSessionsUndone(client.cache, readCachedMarks(client.cache, programId));
    await refetchMyProgramProgress(programId);
    toast.showSuccess(i18n._('Program reset'));
  };
}
