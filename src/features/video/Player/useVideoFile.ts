import { LinkError } from '@apollo/client/errors';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { downloads } from '~/platform/downloads';
import { env } from '~/platform/env';
import { checkVideoValidity } from '../checkVideoValidity';
import type { BaseVideo } from '../documents';
import { useFetchFreshVideoCallback } from '../useFetchFreshVideoCallback';
import { withoutSignature } from '../withoutSignature';

const RETRY_DELAY_MS = 2000;

const silently = { ignoreNetworkError: true, silentErrorHandling: true };

type Options = {
  isWanted: boolean;
  /** The name of its file, when it plays from the device. */
  downloadedFile: string | undefined;
  /** The chosen one of a record's files. */
  getFileUrl: (video: BaseVideo) => string | null;
  /** Tells one choice from another. Undefined while it isn't made. */
  choice: string | number | undefined;
  onError: (error: unknown) => void;
};

/**
 * The address to play, while it is wanted. Addresses expire: a record that was kept for long is asked for again first.
 * What plays keeps its address, also when the record gets a newer one, until another file is chosen or it breaks off.
 */
export function useVideoFile(video: BaseVideo, { isWanted, downloadedFile, getFileUrl, choice, onError }: Options) {
  const fetchFreshVideo = useFetchFreshVideoCallback();
  const [breaks, setBreaks] = useState(0);
  const [found, setFound] = useState<{ file: string; breaks: number }>();
  const isRenewing = !!found && found.breaks !== breaks;
  /** It may be over for the server, whose clock counts. */
  const refusedFile = useRef<string>(undefined);

  function getPlayableFile(record: BaseVideo) {
    if (env.USE_DEBUG_VIDEO) return env.remoteConfig.DEBUG_VIDEO;
    const url = getFileUrl(record);
    return checkVideoValidity(url) ? url : undefined;
  }

  const findFile = useEffectEvent(async () => {
    const address = downloadedFile && (await downloads.getAddress(downloadedFile));
    if (address) return address;
    const known = isRenewing ? undefined : getPlayableFile(video);
    if (known && known !== refusedFile.current) return known;
    const fresh = await fetchFreshVideo(video.id, isRenewing ? silently : undefined);
    const file = fresh && getPlayableFile(fresh);
    if (file) return file;
    // The server's newest address is over already: the device's clock must be wrong.
    errorReporting.recordLog(`Got fresh video fileUrl ${withoutSignature(fresh?.fileUrl ?? '')}`, { context: 'Video' });
    handleError({ errorMessageKey: 'FRESH_VIDEO_INVALID' });
    throw new Error('Fresh video invalid');
  });

  const fail = useEffectEvent((error: unknown) => {
    errorReporting.recordError(error, { context: 'Fetching video in player' });
    onError(error);
  });
  /** In the middle of a video the viewer would rather wait for the network than begin anew. */
  const mayRetry = useEffectEvent((error: unknown) => isRenewing && LinkError.is(error));

  // biome-ignore lint/correctness/useExhaustiveDependencies: another video or choice has another file
  useEffect(() => {
    if (!isWanted || choice === undefined) return;
    let isOutdated = false;
    let retry: ReturnType<typeof setTimeout>;
    async function search() {
      try {
        const file = await findFile();
        // The same address would not be loaded again.
        if (!isOutdated) setFound({ file: breaks ? `${file}#${breaks}` : file, breaks });
      } catch (error) {
        if (isOutdated) return;
        if (mayRetry(error)) retry = setTimeout(search, RETRY_DELAY_MS);
        else fail(error);
      }
    }
    void search();
    return () => {
      isOutdated = true;
      clearTimeout(retry);
    };
  }, [isWanted, downloadedFile, choice, video.id, breaks]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another video begins anew
  useEffect(() => {
    if (isWanted) return () => setFound(undefined);
  }, [isWanted, video.id]);

  return {
    file: isWanted ? found?.file : undefined,
    /** The video has broken off, and goes on as soon as it can. */
    isRenewing,
    /** What plays can't be read any more, because its address has expired or the network has gone. */
    renew: () => setBreaks(breaks + 1),
    /** What was to play could not be read. The next start asks for a newer address. */
    refuse() {
      refusedFile.current = found?.file.split('#')[0];
    },
  };
}
