import type { CallAudio } from './types';

/** The browser's user chooses. */
export const callAudio: CallAudio = { checkPermission: async () => {}, start() {}, stop() {} };
