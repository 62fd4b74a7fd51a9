/*
 * Loads the finished program and the user's first name, and offers one action for sharing. That
 * action opens the bottom sheet when Instagram is installed; otherwise it captures the card and
 * shares the picture, or shares a link when there is no picture.
 */
import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { useMyProfile } from '~/features/profile/useMyProfile';
import { useThirdPartyAppInstallCheckContext } from '~/features/sharing/achievement/instagram';
import { useShareBottomSheetContext } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { useShareLink } from '~/features/sharing/useShareLink';
import { share } from '~/platform/share';
import { captureView } from '~/platform/viewCapture';
import { GET_PROGRAM_SUCCESS_INFO } from './documents';

/** A finished program, who has finished it, and the action that tells others. */
export function useProgramSuccess(programId: string) {
  const { i18n } = useLingui();
  const profile = useMyProfile();
  const { data, loading, networkStatus, refetch } = useQuery(GET_PROGRAM_SUCCESS_INFO, {
    variables: { id: programId },
  });
  const program = data?.program ?? undefined;
  /** The program may have gone. Stays true while the user tries again. */
  const hasFailed = !program && (!loading || networkStatus === NetworkStatus.refetch);
  const firstName = profile.data?.me?.firstName;
  const programName = program?.title.localized ?? '';
  const { shotsRef, showShareBottomSheet } = useShareBottomSheetContext();
  const { isInstagramAppInstalled } = useThirdPartyAppInstallCheckContext();

  const { shareLink, isLoadingShortLink } = useShareLink('program', {
    programId,
    programName,
    socialDescription: program?.description?.localized,
    socialImage: program?.image?.url,
    messagePrefix: i18n._('I am one of the velkaris of this program!'),
  });

  // Gives undefined when the platform cannot open pictures, the card is not mounted or capturing
  // fails. The caller takes that as the sign to share the link, so a failure is recorded but not
  // thrown.
  async function takePicture() {
    const card = shotsRef.current[0];
    if (!share.openPicture || !card) return;
    try {
      return await captureView(card);
    } catch (error) {
      errorReporting.recordError(error, { context: 'Capturing view shot' });
    }
  }

  // Logs a share only if it was completed, not if the user backed out. An error is handled here
  // and does not lead on to the link.
  async function sharePicture(picture: string) {
    try {
      const result = await share.openPicture?.(picture);
      if (result?.isShared) void analytics.logShareProgramSuccess({ programName });
    } catch (error) {
      handleError({ record: { error, context: 'Sharing view shot' } });
    }
  }

  // The click is logged before the path is chosen, so it counts whichever way the sharing goes.
  const [onShare, isSharing] = useLoadingCallback(async () => {
    void analytics.logClickOnShareProgramSuccess({ programName });
    if (isInstagramAppInstalled) return showShareBottomSheet();
    const picture = await takePicture();
    await (picture ? sharePicture(picture) : shareLink?.());
  });

  // The profile holds the page back only while no first name is known, so the greeting does not
  // change after it appears. If the profile ends without a name, the page shows anyway.
  return {
    program,
    firstName,
    refetch,
    loading: (!program && !hasFailed) || (profile.loading && !firstName),
    hasFailed,
    onShare,
    isSharing: isSharing || isLoadingShortLink,
    isInstagramAppInstalled,
  };
}
