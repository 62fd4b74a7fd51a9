import { useEffect, useEffectEvent, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { checkVideoValidity } from '../checkVideoValidity';
import type { BaseVideo } from '../documents';
import { useFetchFreshVideoCallback } from '../useFetchFreshVideoCallback';

type Options = { isWanted: boolean; onError: (error: unknown) => void };

/**
 * The address to play, once it is wanted. Addresses expire: a record that was kept for long is asked for again first.
 * What plays keeps its address, also when the record gets a newer one.
 */
export function usePlayableFile({ id, fileUrl }: BaseVideo, { isWanted, onError }: Options) {
  const fetchFreshVideo = useFetchFreshVideoCallback();
  const [file, setFile] = useState<string>();

  const findFile = useEffectEvent(async () => {
    if (checkVideoValidity(fileUrl)) return fileUrl;
    const fresh = await fetchFreshVideo(id);
    if (checkVideoValidity(fresh?.fileUrl)) return fresh.fileUrl;
    // The server's newest address is over already: the device's clock must be wrong.
    handleError({ errorMessageKey: 'FRESH_VIDEO_INVALID' });
    throw new Error('Fresh video invalid');
  });
  const fail = useEffectEvent((error: unknown) => {
    errorReporting.recordError(error, { context: 'Fetching video in player' });
    onError(error);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another video has another file
  useEffect(() => {
    if (!isWanted) return;
    let isOutdated = false;
    findFile().then(
      found => !isOutdated && setFile(found),
      error => !isOutdated && fail(error),
    );
    return () => {
      isOutdated = true;
      setFile(undefined);
    };
  }, [isWanted, id]);

  return file;
}
