import { useEffect, useState } from 'react';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import type { BaseVideo } from '../../documents';
import { preferredVideoQuality } from './preferredVideoQuality';
import { findBestRendition, getRenditions, type Quality } from './videoQuality';

/** Which of a video's files plays: the one that comes nearest to the user's choice. */
export function useVideoQualitySwitch(video: BaseVideo, { skip }: { skip: boolean }) {
  const isActive = useEnvironmentContext().FEATURE_FLAG_SWITCH_VIDEO_QUALITY && !skip;
  const [preference, setPreference] = useState<Quality>();

  useEffect(() => {
    if (!isActive) return;
    let isOutdated = false;
    void preferredVideoQuality.get().then(quality => !isOutdated && setPreference(quality));
    return () => {
      isOutdated = true;
    };
  }, [isActive]);

  /** Of this record or a fresher one of the same video. */
  const findRendition = (record: BaseVideo) =>
    isActive && preference ? findBestRendition(getRenditions(record), preference) : undefined;

  const renditions = isActive ? getRenditions(video) : [];
  return {
    renditions,
    currentQuality: findRendition(video)?.quality ?? 'auto',
    getFileUrl: (record: BaseVideo) => findRendition(record)?.url ?? record.fileUrl,
    onSelectQuality(quality: Quality) {
      preferredVideoQuality.set(quality);
      setPreference(quality);
    },
    /** It isn't known yet which file it will be. */
    isLoading: isActive && !preference,
    /** There is a choice. */
    enabled: renditions.length > 1,
  };
}
