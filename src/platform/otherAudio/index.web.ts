/** A page hears nothing of others. */
export const isMusicPlaying = async () => false;
