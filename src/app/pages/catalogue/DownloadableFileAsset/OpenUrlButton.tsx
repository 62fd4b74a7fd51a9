/*
 * A press logs the attempt, opens the link and then, if that worked, sends a mutation. The
 * mutation's cache update also takes the file out of the recommendations.
 */
import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { useChange } from '~/core/client/useChange';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { deleteRecommendationFromCache } from '~/features/recommendations/deleteRecommendationFromCache';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import { CREATE_USER_DOWNLOADED_FILE_ASSET_ACTIVITY, type FileAsset } from './documents';

/** Opens the file outside the app. The server learns of it once that has worked. */
export function OpenUrlButton({ downloadableFileAsset }: { downloadableFileAsset: FileAsset }) {
  const { i18n } = useLingui();
  const { id, downloadUrl } = downloadableFileAsset;
  // The condition tells which items stay: those without `content`, and those whose content has
  // another file or none. For file `a`, only items that point to `a` go.
  const [createActivity, { isLoading }] = useChange(CREATE_USER_DOWNLOADED_FILE_ASSET_ACTIVITY, {
    update: cache =>
      deleteRecommendationFromCache(
        cache,
        item => !('content' in item) || item.content.downloadableFileAsset?.id !== id,
      ),
  });

  const [download] = useLoadingCallback(async () => {
    // Without a link, a press isn't even logged.
    if (!downloadUrl) return;
    // Not awaited, so that logging can't delay the opening.
    void analytics.logPressOnDownloadFileAsset();
    const { opened } = await checkAndOpenUrl(downloadUrl);
    if (opened) await createActivity({ input: { downloadableFileAssetId: id } });
  });

  return (
    <BottomSheet smallPadding>
      <AppButton title={i18n._('Download')} loading={isLoading} onPress={download} />
    </BottomSheet>
  );
}
