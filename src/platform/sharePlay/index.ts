import { requireOptionalNativeModule } from 'expo';
import type { SharePlay } from './types';
import { unavailable } from './unavailable';

/** In `modules/share-play`. */
export const sharePlay = requireOptionalNativeModule<SharePlay>('SharePlay') ?? unavailable;
