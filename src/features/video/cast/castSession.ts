import { wait } from '~/core/utils/promises';
import { cast } from '~/platform/cast';

/** A device that has just been connected takes a while to tell what it plays. */
export const waitForMediaInfoInCastSession = () => wait(1500);

export const getLatestCastSession = () => cast.getSession();

/** What the connected device plays. */
export async function getCurrentlyCastedVideoId() {
  const session = await getLatestCastSession();
  return (await session?.getMediaStatus())?.contentId;
}
