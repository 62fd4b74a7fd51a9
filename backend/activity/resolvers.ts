import { randomUUID } from 'node:crypto';
import { programs } from '../catalogue/programs';
import { files } from '../catalogue/reading';
import { type Video, videos } from '../catalogue/videos';
import type { User } from '../database';
import { badInput } from '../graphql/ApiError';
import { requireUser } from '../graphql/context';
import type { Resolvers } from '../graphql/resolverTypes';
import { page } from '../paging';
import { startOfYear, timeZoneOf } from '../timeZones';
import { addActiveTimes, deleteActiveTime } from './activeTime';
import { describePeriods, isWithin, listMonths, listPeriods, type Period, sumSeconds } from './periods';

const EVER: Period = { start: new Date(-8.64e15), end: new Date(8.64e15) };

type Totals = { user: User; period: Period };

export const activityResolvers: Resolvers = {
  Query: {
    sevenDaysActivity(_, { startDate }, context) {
      const user = requireUser(context);
      const { activeTimes, ...counts } = describePeriods(user, listPeriods(user, startDate, 7, { days: 1 }));
      return { ...counts, activeTimePerDay: activeTimes };
    },
    fourWeeksActivity(_, { startDate }, context) {
      const user = requireUser(context);
      const { activeTimes, ...counts } = describePeriods(user, listPeriods(user, startDate, 4, { days: 7 }));
      return { ...counts, activeTimePerWeek: activeTimes };
    },
    monthsActivity(_, { input: { startDate, endDate } }, context) {
      const user = requireUser(context);
      const { activeTimes, ...counts } = describePeriods(user, listMonths(user, startDate, endDate));
      return { ...counts, activeTimePerMonth: activeTimes };
    },
    allTimeActivity(_, { input }, context): Totals & { id: string } {
      const user = requireUser(context);
      const year = input?.year;
      if (!year) return { id: `${user.id}-all-time`, user, period: EVER };
      const [start, end] = [year, year + 1].map(start => startOfYear(start, timeZoneOf(user)));
      return { id: `${user.id}-${year}`, user, period: { start, end } };
    },
  },

  AllTimeActivity: {
    activeTimeInSeconds: ({ user, period }: Totals) => sumSeconds(user.activeTimes.filter(isWithin(period))),
    seenVideosCount: ({ user, period }: Totals) => user.seenVideos.filter(isWithin(period)).length,
    finishedProgramsCount: ({ user, period }: Totals) => user.finishedPrograms.filter(isWithin(period)).length,
    finishedPrograms: (totals: Totals, paging) => page(listFinishedPrograms(totals), paging),
  },

  User: {
    seenVideoActivityHistory: (user: User, { input: { startDate, endDate } }) =>
      user.seenVideos
        .filter(isWithin({ start: startDate, end: endDate }))
        .filter(({ videoId }) => videos.find(videoId))
        .sort(byDate)
        .reverse(),
  },
  SeenVideoActivityHistoryOutput: {
    seenVideoActivities: (seen: User['seenVideos'], paging) =>
      page(seen, paging).map(({ id, date, videoId }) => ({ id, createdAt: date, video: videos.get(videoId) })),
  },
  Video: {
    viewCount: (video: Video, _, { viewCounts }) => video.viewCount + (viewCounts.get(video.id) ?? 0),
  },

  Mutation: {
    addActiveTime(_, { activeTimeInSeconds, activitySource, activityKind, date }, context) {
      const addition = { seconds: activeTimeInSeconds, source: activitySource, kind: activityKind };
      addActiveTimes(requireUser(context), [{ ...addition, date: date ?? new Date(context.now()) }]);
      return true;
    },
    batchAddActiveTimes(_, { input }, context) {
      addActiveTimes(
        requireUser(context),
        input.activeTimes.map(({ timezone, ...addition }) => addition),
      );
      return { success: true };
    },
    deleteActiveTime: (_, { input: { startDate, activityKind } }, context) => ({
      deletedActiveTimeInSeconds: deleteActiveTime(requireUser(context), startDate, activityKind),
    }),

    createUserSeenVideoActivity(_, { videoId, date }, context) {
      const user = requireUser(context);
      if (!videos.find(videoId)) throw badInput(`Unknown video: ${videoId}`);
      addSeenVideos(user, [{ videoId, date: date ?? new Date(context.now()) }]);
      return true;
    },
    createUserSeenVideoActivities(_, { seenVideoActivities }, context) {
      // They may have waited long on the phone. One that has left the catalogue must not hold up the others.
      addSeenVideos(
        requireUser(context),
        seenVideoActivities.filter(({ videoId }) => videos.find(videoId)),
      );
      return true;
    },
    createUserDownloadedFileAssetActivity(_, { input: { downloadableFileAssetId: fileId } }, context) {
      const user = requireUser(context);
      if (!files.find(fileId)) throw badInput(`Unknown file: ${fileId}`);
      user.downloadedFiles = [...user.downloadedFiles, { fileId, date: new Date(context.now()).toISOString() }];
      return { success: true };
    },
    increaseViewCount(_, { videoId }, { viewCounts }) {
      if (!videos.find(videoId)) throw badInput(`Unknown video: ${videoId}`);
      viewCounts.set(videoId, (viewCounts.get(videoId) ?? 0) + 1);
      return true;
    },
  },
};

const byDate = (one: { date: string }, other: { date: string }) => Date.parse(one.date) - Date.parse(other.date);

function addSeenVideos(user: User, seen: { videoId: string; date: Date }[]) {
  const added = seen.map(({ videoId, date }) => ({ id: randomUUID(), videoId, date: date.toISOString() }));
  user.seenVideos = [...user.seenVideos, ...added];
}

/** One entry a program, the one finished last first. */
function listFinishedPrograms({ user, period }: Totals) {
  const finishes = user.finishedPrograms.filter(isWithin(period)).sort(byDate).reverse();
  const programIds = [...new Set(finishes.map(({ programId }) => programId))];
  return programs.findAll(programIds).map(program => {
    const ofProgram = finishes.filter(({ programId }) => programId === program.id);
    return { program, finishCount: ofProgram.length, latestFinishDate: ofProgram[0].date };
  });
}
