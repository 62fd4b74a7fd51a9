import { useSelector } from 'react-redux';
import { getVideoFileName } from './getVideoFileName';
import { useRemoveVideoDownload } from './removeDownloads';
import { createVideoDownloadInfoSelector } from './videoDownloadSlice';

/** What a player needs to know of its video's download. */
export function useVideoDownload({ id }: { id: string }) {
  const info = useSelector(createVideoDownloadInfoSelector(id));
  const { remove, isLoading } = useRemoveVideoDownload();
  const isDownloaded = info?.progressPercentage === 100;
  return {
    isDownloading: !!info && !isDownloaded,
    /** The name of the file, once it is complete. */
    fileName: info && isDownloaded ? getVideoFileName(info.video) : undefined,
    progress: info?.progressPercentage ?? 0,
    isCancelling: isLoading,
    onCancel: () => void remove(id),
  };
}
