import { useSelector } from 'react-redux';
import { handleError } from '~/core/errors/handleError';
import { useForceChromecastMP4Selector } from '~/core/localSettings/localSettingsSlice';
import { debug } from '~/core/utils/debug';
import { checkVideoValidity } from '../checkVideoValidity';
import type { BaseVideo } from '../documents';
import { useFetchFreshVideoCallback } from '../useFetchFreshVideoCallback';

type CastableVideo = Pick<BaseVideo, 'fileUrl' | 'renditions'> & { downloadUrl?: string | null };

/** For televisions that can't play the stream: the largest plain file. */
function getMp4({ renditions, downloadUrl, fileUrl }: CastableVideo) {
  const [largest] = [...(renditions ?? [])].sort((a, b) => b.width * b.height - a.width * a.height);
  return largest?.signedUrl ?? downloadUrl ?? fileUrl;
}

/** Gives the function that finds the address a television can open. When there is none, the user has been told. */
export function useFindCastAddress() {
  const forcesMp4 = useSelector(useForceChromecastMP4Selector);
  const fetchFreshVideo = useFetchFreshVideoCallback();

  return async (video: BaseVideo) => {
    if (!forcesMp4 && checkVideoValidity(video.fileUrl)) return video.fileUrl;
    try {
      const fresh = await fetchFreshVideo(video.id);
      const address = fresh && (forcesMp4 ? getMp4(fresh) : fresh.fileUrl);
      if (checkVideoValidity(address)) return address;
      handleError({ errorMessageKey: 'FRESH_VIDEO_INVALID' });
    } catch (error) {
      debug('[cast] The client has told of it', error);
    }
  };
}
