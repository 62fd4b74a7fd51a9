/*
 * Decides what the download button of a video does: without an entry in the store it starts a
 * download, with one it opens the question about deleting. A start first makes sure of a valid
 * address, then checks the store again, and hands over to downloadVideo, which keeps running when
 * the page is left. From then on the entry in the store, not this hook, carries the progress, so
 * each place that shows the video sees the same state.
 */
import { useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { i18n } from '~/core/translations/i18n';
import { useMarkMySpaceFilled } from '~/navigation/firstScreen/useMarkMySpaceFilled';
import { navigate } from '~/navigation/navigate';
import { showAlert } from '~/platform/alert';
import { checkVideoValidity } from '../checkVideoValidity';
import { useFetchFreshVideoCallback } from '../useFetchFreshVideoCallback';
import { withoutSignature } from '../withoutSignature';
import { downloadVideo } from './downloadVideo';
import { useRemoveVideoDownload } from './removeDownloads';
import {
  createVideoDownloadInfoSelector,
  type DownloadableVideo,
  hasReachedMaxVideoDownloadsSelector,
  hasSeenDownloadVideoTutorialSelector,
  type VideoDownloadRoot,
  type VideoName,
} from './videoDownloadSlice';

/** Takes a video along, or deletes it from the device after a question. */
export function useDownloadVideo(video: DownloadableVideo, videoName: VideoName | undefined) {
  // start reads the state from the store after its awaits; values from the last render could be
  // out of date by then.
  const store = useStore<VideoDownloadRoot>();
  const info = useSelector(createVideoDownloadInfoSelector(video.id));
  const hasSeenTutorial = useSelector(hasSeenDownloadVideoTutorialSelector);
  const { remove, isLoading: isRemoving } = useRemoveVideoDownload();
  const [isEraseModalVisible, setIsEraseModalVisible] = useState(false);
  const getVideoWithValidAddress = useGetVideoWithValidAddress();
  const markMySpaceFilled = useMarkMySpaceFilled();

  const [start, isFetchingNewVideo] = useLoadingCallback(async () => {
    void analytics.logDownloadVideoRequest();
    const downloadable = await getVideoWithValidAddress(video);
    if (!downloadable) return handleError({ errorMessageKey: 'UNKNOWN_RETRY' });
    // Another button may have begun while the address was on its way.
    if (createVideoDownloadInfoSelector(video.id)(store.getState())) return;
    // No await may come between these checks and downloadVideo, which adds its entry before it
    // first waits. Otherwise two starts could both pass with four entries and end up with six.
    if (hasReachedMaxVideoDownloadsSelector(store.getState())) return showLimitAlert();
    // Not awaited, so isFetchingNewVideo ends when the download begins and isLoading takes over. A
    // failure has been dealt with inside and arrives here as false.
    void downloadVideo(store, downloadable, videoName).then(isDownloaded => {
      if (!isDownloaded) return;
      markMySpaceFilled();
      toast.showSuccess(i18n._('Video downloaded'));
    });
  });

  return {
    // An entry at 60% counts as well: the question then leads to stopping the download and
    // deleting what there is.
    downloadOrRemoveVideo: () => (info ? setIsEraseModalVisible(true) : void start()),
    isVideoDownloaded: info?.progressPercentage === 100,
    isLoading: isRemoving || (!!info && info.progressPercentage !== 100),
    isFetchingNewVideo,
    hasSeenTutorial,
    isEraseModalVisible,
    hideEraseModal: () => setIsEraseModalVisible(false),
    onRemove: () => void remove(video.id),
  };
}

/** Signed addresses expire: that of a page that was opened long ago is asked for again. */
function useGetVideoWithValidAddress() {
  const fetchFreshVideo = useFetchFreshVideoCallback();

  return async (video: DownloadableVideo): Promise<DownloadableVideo | undefined> => {
    if (checkVideoValidity(video.downloadUrl)) return video;
    // The client has told the user about a failure.
    const fresh = await fetchFreshVideo(video.id).catch(() => undefined);
    if (!fresh) return undefined;
    // Fresh fields win, and those that the fresh record lacks stay as the page knew them, because
    // the whole record is stored for use without a network.
    if (checkVideoValidity(fresh.downloadUrl)) return { ...video, ...fresh };
    const context = 'Download video';
    // Keep the address going through withoutSignature before it is logged: a signed address gives
    // access to the file.
    errorReporting.recordLog(`Got fresh video fileUrl ${withoutSignature(fresh.downloadUrl ?? '')}`, { context });
    handleError({
      record: { error: new Error('Fresh video invalid'), context },
      errorMessageKey: 'FRESH_VIDEO_INVALID',
    });
    return undefined;
  };
}

/**
 * The texts are translated at each call, so they follow the language in use when the alert
 * appears.
 */
const showLimitAlert = () =>
  showAlert({
    title: i18n._('Limit reached'),
    message: i18n._('Before downloading any new video, you must delete one'),
    cancelable: true,
    buttons: [
      { text: i18n._('Cancel'), style: 'cancel' },
      { text: i18n._('My downloads'), onPress: () => navigate('OfflineVideos') },
    ],
  });
