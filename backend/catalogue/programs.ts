/*
 * Builds the tree of programs, weeks, sessions, exercise sets and exercises once, when the module
 * loads. Each level passes its id down and the next one adds its position, so inserting a session
 * in the middle changes the ids of those after it in that week. Videos, tags, coaches and cards
 * are looked up during the build and stored as objects. The flat index of sessions holds the same
 * objects as the weeks. What depends on the caller's clock, or on a comparison of programs, is
 * left to the resolvers.
 */
import { programs as authoredPrograms } from '../content/training/programs';
import type {
  Program as AuthoredProgram,
  Session as AuthoredSession,
  ExerciseSet,
  Publication,
  SeriesItem,
} from '../content/types';
import type { Resolvers } from '../graphql/resolverTypes';
import { translation } from '../graphql/translation';
import { byKey } from './byKey';
import { cardOf } from './cards';
import { imageOf, titledImageOf } from './pictures';
import { publicationDateOf } from './publication';
import { tags } from './tags';
import { coaches, type Video, videos } from './videos';

/**
 * Series have no key of their own, so the position identifies them: the third one of "x-set-1"
 * gets "x-set-1-series-3". Without series the result stays undefined and doesn't become an empty
 * list.
 */
function buildSeries(id: string, series: SeriesItem[] | undefined) {
  return series?.map((item, index) => ({ id: `${id}-series-${index + 1}`, ...item }));
}

/**
 * Series can belong to the set as a whole or to a single exercise. Both are kept where they were
 * authored and numbered under their own parent's id.
 */
function buildExerciseSet(id: string, { name, exercises, series }: ExerciseSet) {
  return {
    id,
    name: translation(id, name),
    seriesItems: buildSeries(id, series),
    exercises: exercises.map((exercise, index) => {
      const exerciseId = `${id}-exercise-${index + 1}`;
      return {
        id: exerciseId,
        displayName: translation(exerciseId, exercise.name),
        tempo: translation(`${exerciseId}-tempo`, exercise.tempo),
        instructions: translation(`${exerciseId}-instructions`, exercise.instructions),
        video: videos.get(exercise.video),
        seriesItems: buildSeries(exerciseId, exercise.series),
      };
    }),
  };
}

function buildSession(id: string, session: AuthoredSession, publication: Publication | undefined) {
  // A session is authored with exercise sets or with videos, and the "in" checks tell the two
  // shapes apart. Without sets, both the exercise list and its id are undefined. Without videos
  // the list is empty, which hasVideo needs in order to search it.
  const exerciseSets = 'exerciseSets' in session ? session.exerciseSets : undefined;
  const exerciseList = exerciseSets && {
    id: `${id}-exercises`,
    exerciseSets: exerciseSets.map((set, index) => buildExerciseSet(`${id}-set-${index + 1}`, set)),
  };
  return {
    id,
    type: session.type ?? 'REGULAR',
    name: translation(id, session.name),
    videos:
      'videos' in session
        ? session.videos.map((key, index) => ({ id: `${id}-video-${index + 1}`, video: videos.get(key) }))
        : [],
    publication,
    exerciseListId: exerciseList?.id,
    exerciseList,
  };
}

/**
 * Publications are counted in days, so a weekly program adds seven for each week: with a
 * publication of 3, the third week (index 2) gets 3 + 14 = 17. A publication that isn't a number
 * can't be shifted, and then the weeks share the program's own value.
 */
function publicationOfWeek({ publication, isPublishedWeekly }: AuthoredProgram, weekIndex: number) {
  return isPublishedWeekly && typeof publication === 'number' ? publication + 7 * weekIndex : publication;
}

function buildProgram(program: AuthoredProgram) {
  const id = program.key;
  // Takes the translation's id and the text from one field name, so the two can't drift apart. The
  // union admits only the fields listed here.
  const text = (
    field:
      | 'title'
      | 'description'
      | 'duration'
      | 'frequency'
      | 'sessionsDuration'
      | 'intensity'
      | 'bodyZones'
      | 'finisherText',
  ) => translation(`program-${id}-${field}`, program[field]);
  const image = imageOf('PROGRAM', id);
  const teaser = videos.get(program.teaserVideo);
  // No author writes this video: the videos module makes one for each program under this id. Its
  // id is read further down without a check, so the prefix must stay the same in both places.
  const uprightTeaser = videos.get(`teaser-${id}`);
  const weeks = program.weeks.map(({ displayName, shortDisplayName, sessions }, weekIndex) => {
    const weekId = `${id}-week-${weekIndex + 1}`;
    const publication = publicationOfWeek(program, weekIndex);
    return {
      id: weekId,
      displayName: translation(weekId, displayName),
      shortDisplayName: translation(`${weekId}-short`, shortDisplayName),
      sessions: sessions.map((session, index) => buildSession(`${weekId}-session-${index + 1}`, session, publication)),
    };
  });
  // Flattened in the order of the weeks, which lastRequiredSession relies on when it takes the
  // last regular one. Of 12 sessions with 2 of another type, 12 are expected in all and 10 regular
  // ones. A program without regular sessions has no last required session.
  const sessions = weeks.flatMap(week => week.sessions);
  const regularSessions = sessions.filter(({ type }) => type === 'REGULAR');

  return {
    id,
    title: text('title'),
    description: text('description'),
    duration: text('duration'),
    frequency: text('frequency'),
    sessionsDuration: text('sessionsDuration'),
    intensity: text('intensity'),
    bodyZones: text('bodyZones'),
    finisherText: text('finisherText'),
    image: titledImageOf('PROGRAM', id),
    presentationImage: image,
    finisherImage: image,
    landscapePresentationVideo: teaser,
    portraitTeaserVideo: uprightTeaser,
    portraitTeaserVideoId: uprightTeaser.id,
    macroObjectives: program.macroObjectives.map(tags.get),
    requiredTools: program.requiredTools.map(tags.get),
    optionalTools: (program.optionalTools ?? []).map(tags.get),
    coaches: program.coaches.map(coaches.get),
    weeks,
    sessions,
    isAutonomous: program.isAutonomous ?? false,
    expectedSessionCount: sessions.length,
    expectedRegularSessionCount: regularSessions.length,
    lastRequiredSession: regularSessions.at(-1),
    enrolledUserCount: program.enrolledUserCount,
    content: cardOf('PROGRAM', id),
    downloadableFileAssetComplementaryContent: program.file && cardOf('DOWNLOADABLE_FILE_ASSET', program.file),
    mealPlanComplementaryContents: program.mealPlans?.map(key => cardOf('MEAL_PLAN', key)),
  };
}

export const programs = byKey('program', authoredPrograms.map(buildProgram));
/**
 * Session ids begin with the program's key, which is what tells the first session of one program
 * from that of another in this common index.
 */
export const sessions = byKey(
  'session',
  programs.all.flatMap(program => program.sessions),
);

export type Program = ReturnType<typeof buildProgram>;
export type Session = Program['sessions'][number];

/**
 * Looks at the videos of the sessions themselves. A video that only illustrates an exercise
 * doesn't make its program count.
 */
function hasVideo({ sessions }: Program, { id }: Video) {
  return sessions.some(session => session.videos.some(({ video }) => video.id === id));
}

export const programResolvers: Resolvers = {
  Session: {
    // The session stores only a relative publication. The date is worked out per request, because
    // it depends on the current time and the user's time zone.
    publicationDate: ({ publication }: Session, _, context) => publicationDateOf(publication, context),
  },
  Video: {
    // Filtering first creates a new array, so the sort leaves the order of programs.all alone.
    // Programs with equal counts keep their catalogue order, and fewer than three come back when
    // fewer use the video.
    mostPopularPrograms: (video: Video) =>
      programs.all
        .filter(program => hasVideo(program, video))
        .sort((one, other) => other.enrolledUserCount - one.enrolledUserCount)
        .slice(0, 3),
  },
};
