import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useTheme } from 'styled-components/native';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ACTION_LIST_ICON_SIZE } from '~/app/atoms/ActionList/actionButtonWidth';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { DownloadedIcon, DownloadIcon } from '~/app/atoms/icons/interfaceIcons';
import { useReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { EraseDownloadOfflineVideoModal } from './EraseDownloadOfflineVideoModal';
import { useDownloadVideo } from './useDownloadVideo';
import { VideoDownloadModal } from './VideoDownloadModal';
import type { DownloadableVideo, VideoName } from './videoDownloadSlice';

type DownloadVideoButtonProps = {
  video: DownloadableVideo;
  videoName?: VideoName | null;
  iconSize?: number;
  /** For a row of actions. */
  withActionLabel?: boolean;
  /** Called before a download begins. */
  onDownloadRequest?: () => void;
};

/** Takes a video along for when there is no network, or deletes it from the device. */
export function DownloadVideoButton(props: DownloadVideoButtonProps) {
  const { isAvailable } = useReduxPersistAvailability();
  return props.video.downloadUrl && isAvailable ? <Button {...props} /> : null;
}

function Button({
  video,
  videoName,
  iconSize = ACTION_LIST_ICON_SIZE,
  withActionLabel,
  onDownloadRequest,
}: DownloadVideoButtonProps) {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  const download = useDownloadVideo(video, videoName ?? undefined);
  const { isVideoDownloaded, isLoading, isFetchingNewVideo, hasSeenTutorial } = download;
  const [isExplained, setIsExplained] = useState(false);

  function act() {
    if (!isVideoDownloaded) onDownloadRequest?.();
    download.downloadOrRemoveVideo();
  }

  const button = {
    variant: 'secondary',
    'aria-pressed': isVideoDownloaded,
    onPress: isVideoDownloaded || hasSeenTutorial ? act : () => setIsExplained(true),
    children: ({ color }: { color: string }) =>
      isVideoDownloaded ? (
        <DownloadedIcon size={iconSize} color={color} />
      ) : (
        <DownloadIcon size={iconSize} color={color} />
      ),
  } as const;
  const label = i18n._('Download');

  return (
    <>
      {withActionLabel ? (
        <ActionIconButtonWithLabel
          {...button}
          label={label}
          textColor={overPage}
          loading={isFetchingNewVideo || isLoading}
        />
      ) : (
        <IconButton {...button} accessibilityLabel={label} loading={isFetchingNewVideo} disabled={isLoading} />
      )}
      {!hasSeenTutorial && (
        <VideoDownloadModal isModalVisible={isExplained} hideModal={() => setIsExplained(false)} download={act} />
      )}
      <EraseDownloadOfflineVideoModal
        isVisible={download.isEraseModalVisible}
        hideModal={download.hideEraseModal}
        remove={download.onRemove}
      />
    </>
  );
}
