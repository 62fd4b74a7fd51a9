import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { useMyProfile } from '~/features/profile/useMyProfile';
import { useShareLink } from '~/features/sharing/useShareLink';
import { GET_PROGRAM_SUCCESS_INFO } from './documents';

/** A finished program, who has finished it, and the action that tells others. */
export function useProgramSuccess(programId: string) {
  const { i18n } = useLingui();
  const profile = useMyProfile();
  const { data, loading, error, refetch } = useQuery(GET_PROGRAM_SUCCESS_INFO, { variables: { id: programId } });
  const program = data?.program ?? undefined;
  const firstName = profile.data?.me?.firstName;
  const programName = program?.title.localized;

  const { shareLink, isLoadingShortLink } = useShareLink('program', {
    programId,
    programName,
    socialDescription: program?.description?.localized,
    socialImage: program?.image?.url,
    messagePrefix: i18n._('I am one of the velkaris of this program!'),
  });

  async function onShare() {
    void analytics.logClickOnShareProgramSuccess({ programName: programName ?? '' });
    await shareLink?.();
  }

  return {
    program,
    firstName,
    refetch,
    loading: (loading && !program) || (profile.loading && !firstName),
    hasFailed: !!error && !program,
    onShare: shareLink && onShare,
    isLoadingShareLink: isLoadingShortLink,
  };
}
