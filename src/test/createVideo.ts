import type { BaseVideo } from '~/features/video/documents';

/** A video of which little is known. */
export const createVideo = (id: string): BaseVideo => ({
  id,
  mediaId: id,
  youtubeVideoId: null,
  fileUrl: null,
  title: id,
  viewCount: null,
  intensityLevel: null,
  durationInSeconds: 60,
  liveStartDate: null,
  thumbnailImage: null,
});
