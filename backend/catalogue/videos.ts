import { coaches as authoredCoaches } from '../content/training/coaches';
import type { Text } from '../content/types';
import type { Context } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { videos as authoredVideos } from './authored';
import { byKey } from './byKey';
import { cardOf } from './cards';
import { imageOf } from './pictures';
import { tags } from './tags';

export const coaches = byKey(
  'coach',
  authoredCoaches.map(({ key, name, title, isGuest = false }) => ({
    id: key,
    name,
    title: translation(`coach-${key}`, title),
    isGuest,
    mainCategoryId: `coach-${key}`,
  })),
);

export const videos = byKey(
  'video',
  authoredVideos.map(video => ({
    id: video.key,
    title: video.title,
    clip: video.clip,
    thumbnailImage: imageOf('VIDEO', video.key),
    durationInSeconds: video.durationInSeconds,
    intensityLevel: video.intensityLevel,
    viewCount: video.viewCount,
    isPublic: video.isPublic ?? false,
    content: cardOf('VIDEO', video.key),
    coaches: video.coaches.map(coaches.get),
    exerciseTags: video.tags.map(tags.get),
  })),
);

export type Video = ReturnType<typeof videos.get>;

const RENDITIONS = [
  { width: 640, height: 360 },
  { width: 426, height: 240 },
];

/** Nothing for a video that the caller may not watch. */
function addressOf({ clip, isPublic }: Video, height: number, { identity, signedAddress }: Context) {
  return isPublic || identity ? signedAddress(`/media/video/${clip}-${height}.mp4`) : null;
}

export const videoResolvers: Resolvers = {
  Coach: {
    thumbnailUrl: ({ id }: { id: string }, _, { publicUrl }) => `${publicUrl}/media/portrait/${id}.png`,
  },
  Video: {
    title: ({ title }: { title: Text }, _, { locale }) => title[locale],
    fileUrl: (video: Video, _, context) => addressOf(video, RENDITIONS[0].height, context),
    downloadUrl: (video: Video, _, context) => addressOf(video, RENDITIONS[0].height, context),
    renditions: (video: Video, _, context) =>
      RENDITIONS.flatMap(({ width, height }) => {
        const signedUrl = addressOf(video, height, context);
        return signedUrl ? { id: `${video.id}-${height}`, width, height, signedUrl } : [];
      }),
  },
};
