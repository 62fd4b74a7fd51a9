/*
 * Builds the coaches and one index of videos, in which authored videos stand beside films derived
 * from programs and recipes. The derived ones borrow the clip of an authored video and get a
 * prefixed id, by which the programs and recipes find them. Whether a video is streamed or a plain
 * file is settled at build time, but addresses are made on request, since they are signed and
 * depend on who asks. Live start times also follow the clock.
 */
import { recipes } from '../content/kitchen/recipes/recipes';
import { coaches as authoredCoaches } from '../content/training/coaches';
import { programs } from '../content/training/programs';
import type { Video as AuthoredVideo, Clip, Text } from '../content/types';
import type { Context } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { getStreamPath } from '../media/streams';
import { videos as authoredVideos } from './authored';
import { byKey } from './byKey';
import { type Card, cardOf } from './cards';
import { imageOf } from './pictures';
import { tags } from './tags';

export const coaches = byKey(
  'coach',
  authoredCoaches.map(({ key, name, title, isGuest = false }) => ({
    id: key,
    name,
    title: translation(`coach-${key}-title`, title),
    isGuest,
    mainCategoryId: `coach-${key}`,
  })),
);

/**
 * The file is a bare name without folder or extension, which getFilmPath adds.
 */
type Film = { width: number; height: number; file: string };

/** The first one plays, and is downloaded. */
const lyingFilms = ({ clip, isPresentation }: AuthoredVideo): Film[] => [
  ...(isPresentation ? [{ width: 1280, height: 720, file: `${clip}-720` }] : []),
  { width: 640, height: 360, file: `${clip}-360` },
  { width: 426, height: 240, file: `${clip}-240` },
];
/**
 * Upright clips exist in one size, so the list has a single entry, but it stays a list because the
 * resolvers read films[0] and go through the renditions.
 */
const uprightFilms = (clip: Clip): Film[] => [{ width: 960, height: 1200, file: `${clip}-upright-1200` }];

/**
 * A live video gets a stream even if it isn't marked as one. Missing flags become false, so that
 * the access check has a definite value to read.
 */
function buildVideo(video: AuthoredVideo) {
  return {
    id: video.key,
    title: video.title,
    films: video.isUpright ? uprightFilms(video.clip) : lyingFilms(video),
    stream: video.isStream || video.live ? { clip: video.clip, seconds: video.durationInSeconds } : undefined,
    live: video.live,
    youtubeVideoId: video.youtubeVideoId,
    thumbnailImage: imageOf('VIDEO', video.key),
    durationInSeconds: video.durationInSeconds,
    intensityLevel: video.intensityLevel,
    viewCount: video.viewCount,
    isPublic: video.isPublic ?? false,
    isPresentation: video.isPresentation ?? false,
    content: cardOf('VIDEO', video.key),
    coaches: video.coaches.map(coaches.get),
    exerciseTags: video.tags.map(tags.get),
  };
}

type Built = ReturnType<typeof buildVideo>;
/** How it is sent, when it isn't a plain film. */
type Road = 'stream' | 'live' | 'youtubeVideoId';
/**
 * Derived films have no card and no special way of being sent. So the content may be null here and
 * the three properties of Road may be absent, while the rest follows buildVideo.
 */
export type Video = Omit<Built, 'content' | Road> & { content: Card | null } & Partial<Pick<Built, Road>>;

const SECONDS_OF_CLIP = 12;

type Illustration = Pick<Built, 'id' | 'title' | 'thumbnailImage'> & {
  /** The key of the video whose movement it shows. */
  model: string;
};

/** The upright film of a program's card or a recipe's page. */
function buildIllustration({ model, ...named }: Illustration): Video {
  // Searches the authored videos, because the videos index is itself made from these films and
  // doesn't exist yet. The empty object leaves the clip undefined for an unknown key, so a wrong
  // reference stops the program at load with the key in its message.
  const { clip } = authoredVideos.find(({ key }) => key === model) ?? {};
  if (!clip) throw new Error(`No video has the key "${model}"`);
  return {
    ...named,
    films: uprightFilms(clip),
    durationInSeconds: SECONDS_OF_CLIP,
    intensityLevel: 'LOW',
    viewCount: 0,
    isPublic: true,
    isPresentation: true,
    content: null,
    coaches: [],
    exerciseTags: [],
  };
}

/**
 * One for each program, under the id that buildProgram looks up. It shows the program's picture
 * and title, not those of the video it borrows.
 */
const teasers = programs.map(({ key, title, teaserVideo }) =>
  buildIllustration({ id: `teaser-${key}`, title, thumbnailImage: imageOf('PROGRAM', key), model: teaserVideo }),
);
/**
 * An empty list from flatMap adds nothing, so recipes without a film are skipped. Here
 * preparationVideo is the key of the video to borrow, not the id of the new one.
 */
const preparations = recipes.flatMap(({ key, displayName: title, preparationVideo: model }) =>
  model ? buildIllustration({ id: `preparation-${key}`, title, thumbnailImage: imageOf('RECIPE', key), model }) : [],
);

/**
 * Comes after the teasers and preparations, which it includes. Authored videos are first in the
 * order of the index.
 */
export const videos = byKey<Video>('video', [...authoredVideos.map(buildVideo), ...teasers, ...preparations]);

/** Nothing for a video that the caller may not watch. */
function addressOf({ isPublic }: Video, path: string, { identity, signedAddress }: Context) {
  // Public videos are open to anyone, and the others need an identity. Callers have to cope with
  // null.
  return isPublic || identity ? signedAddress(path) : null;
}

const getFilmPath = ({ file }: Film) => `/media/video/${file}.mp4`;

const QUARTER = 15 * 60_000;
const DAY = 24 * 60 * 60_000;

/** Moves on with the clock, so that the demo always has a live video of each kind. */
function getLiveStart({ live }: Video, now: number) {
  // Rounds down to the quarter of an hour. At 10:22 that is 10:15, so the coming video starts at
  // 10:45, the running one started at 10:15 and the past one at 10:15 the day before. The coming
  // one is thus always more than 15 and at most 30 minutes away. A video that isn't live falls
  // through the switch and gets undefined.
  const quarter = now - (now % QUARTER);
  switch (live) {
    case 'COMING':
      return new Date(quarter + 2 * QUARTER);
    case 'RUNNING':
      return new Date(quarter);
    case 'OVER':
      return new Date(quarter - DAY);
  }
}

export const videoResolvers: Resolvers = {
  Coach: {
    thumbnailUrl: ({ id }: { id: string }, _, { publicUrl }) => `${publicUrl}/media/portrait/${id}.png`,
  },
  Video: {
    title: ({ title }: { title: Text }, _, { locale }) => title[locale],
    mediaId: ({ id }: Video) => id,
    // A stream takes precedence for playing, and otherwise the first film is used.
    fileUrl: (video: Video, _, context) =>
      addressOf(video, video.stream ? getStreamPath(video.stream) : getFilmPath(video.films[0]), context),
    // Goes to the plain file even when the video is streamed, so a streamed video needs its first
    // film as well.
    downloadUrl: (video: Video, _, context) => addressOf(video, getFilmPath(video.films[0]), context),
    liveStartDate: (video: Video, _, { now }) => getLiveStart(video, now()),
    renditions: (video: Video, _, context) =>
      video.films.flatMap(film => {
        // A stream is asked for the height of this film, so its renditions match the sizes in the
        // list of films.
        const path = video.stream ? getStreamPath(video.stream, film.height) : getFilmPath(film);
        const signedUrl = addressOf(video, path, context);
        // Without an address the rendition is dropped, so a caller who may not watch gets an empty
        // list. The height tells the ids of one video's renditions apart.
        return signedUrl ? { ...film, id: `${video.id}-${film.height}`, signedUrl } : [];
      }),
  },
};
