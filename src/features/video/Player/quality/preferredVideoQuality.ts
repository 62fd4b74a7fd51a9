import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { cachedAsyncStorage } from '~/core/persistence/cachedAsyncStorage';
import { os } from '~/platform/os';
import type { Quality } from './videoQuality';

const DEFAULT_QUALITY: Quality = os === 'android' ? 1280 * 720 : 'auto';

/** The user's choice, for all videos and all later runs. */
export const preferredVideoQuality = {
  async get(): Promise<Quality> {
    const stored = await cachedAsyncStorage
      .getItem(AsyncStorageKey.preferredVideoQuality)
      .catch(recordSilently('video quality switch'));
    if (stored === 'auto') return stored;
    return Number(stored) || DEFAULT_QUALITY;
  },
  set: (quality: Quality) =>
    void cachedAsyncStorage
      .setItem(AsyncStorageKey.preferredVideoQuality, String(quality))
      .catch(recordSilently('video quality switch')),
};
