import { requireOptionalNativeModule } from 'expo';

/** In `modules/other-audio`. */
type QRNAudioModule = { isMusicPlaying(): Promise<boolean> };

const native = requireOptionalNativeModule<QRNAudioModule>('QRNAudioModule');

/** Whether another app plays music. The app's own sound has to be off, or Android counts it too. */
export const isMusicPlaying = async () => !!(await native?.isMusicPlaying());
