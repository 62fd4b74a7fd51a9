/** Letters, digits and a few signs, so that what the server sends never names a file in another folder. */
const plainName = /^[\w-][\w.-]*$/;

/** Of a video's file on the device. Nothing for a video that can't have one. */
export const getVideoFileName = ({ mediaId }: { mediaId: string | null }) =>
  mediaId && plainName.test(mediaId) ? `${mediaId}.mp4` : undefined;
