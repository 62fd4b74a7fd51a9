/*
 * Describes the life of the demo account as plain data: the programs it follows, its regular
 * activities, its planned week and its favorites. Weekdays count from Sunday as 0, and hours are
 * decimal, so 18.5 is 18:30 and 7.25 is 7:15. Programs, videos and recipes are named by their keys
 * as plain strings, so the compiler doesn't notice a key that no longer exists.
 */
import type { ActivityKind, PlannerEventType } from '../graphql/schemaTypes';
import type { ContentKind } from './types';

/** Whoever signs up with this address finds an account in full use. */
export const DEMO_EMAIL = 'demo@halvora.example';

/** Followed one after the other, then all over again. */
export const PROGRAMS = [
  'back-to-it',
  'strong-foundations',
  'hiit-kick-start',
  'yoga-from-zero',
  'legs-and-glutes-club',
  'run-stronger',
  'first-push-ups',
  'boxing-camp',
  'pilates-posture',
];

/** On these days of the week, Sunday being 0, a session of the program is done at this hour. */
export const SESSION_HOURS = new Map([
  [1, 18.5],
  [3, 19],
  [5, 7.25],
]);

/**
 * A habit is either an activity with its length or a video, which has no minutes here. The season
 * is optional and ties the habit to one part of the year.
 */
type Habit = { weekday: number; hour: number; season?: 'warm' | 'cold' } & (
  | { kind: ActivityKind; minutes: number }
  | { video: string }
);

/**
 * Two habits can share a time when their seasons differ: on Thursday at 18:00 it's 40 minutes of
 * running in the warm season and 50 of gym in the cold one. The core video at 20:00 that day has
 * no season. The entries aren't strictly sorted by day, so nothing should rely on their order.
 */
export const HABITS: Habit[] = [
  { weekday: 2, hour: 12.5, minutes: 35, kind: 'WALKING' },
  { weekday: 2, hour: 21, video: 'hip-mobility' },
  { weekday: 3, hour: 7, video: 'morning-yoga', season: 'cold' },
  { weekday: 4, hour: 18, minutes: 40, kind: 'RUNNING', season: 'warm' },
  { weekday: 4, hour: 18, minutes: 50, kind: 'GYM', season: 'cold' },
  { weekday: 5, hour: 20, minutes: 60, kind: 'DANCING', season: 'cold' },
  { weekday: 4, hour: 20, video: 'ten-minute-core' },
  { weekday: 6, hour: 10, minutes: 85, kind: 'CYCLING', season: 'warm' },
  { weekday: 6, hour: 11, minutes: 45, kind: 'SWIMMING' },
  { weekday: 0, hour: 15, minutes: 70, kind: 'WALKING' },
  { weekday: 0, hour: 17, minutes: 30, kind: 'OTHER', season: 'warm' },
  { weekday: 0, hour: 20.5, video: 'evening-yoga' },
];

/**
 * Entries of type PROGRAM name no key, while the others say which video or recipe is meant. The
 * program days are 1, 3 and 5, the same as in SESSION_HOURS, so moving one means moving the other
 * to keep plan and history alike.
 */
export const PLANNED_WEEK: { weekday: number; type: PlannerEventType; key?: string }[] = [
  { weekday: 1, type: 'PROGRAM' },
  { weekday: 1, type: 'RECIPE', key: 'red-lentil-dal' },
  { weekday: 2, type: 'VIDEO', key: 'hip-mobility' },
  { weekday: 3, type: 'PROGRAM' },
  { weekday: 4, type: 'RECIPE', key: 'salmon-traybake' },
  { weekday: 5, type: 'PROGRAM' },
  { weekday: 6, type: 'RECIPE', key: 'vegetable-pizza' },
  { weekday: 0, type: 'VIDEO', key: 'evening-yoga' },
];

/** Newest first. */
export const FAVORITES: [kind: ContentKind, key: string][] = [
  ['VIDEO', 'evening-yoga'],
  ['RECIPE', 'thai-chicken-curry'],
  ['VIDEO', 'ten-minute-core'],
  ['RECIPE', 'shakshuka'],
  ['RECIPE', 'chickpea-buddha-bowl'],
  ['VIDEO', 'full-body-strength'],
  ['RECIPE', 'banana-bread'],
  ['VIDEO', 'hiit-express'],
];
