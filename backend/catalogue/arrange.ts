/*
 * Puts the cards of a category in the order its arrangement asks for. Two arrangements work out a
 * few figures for each card and leave the comparing to `sortBy`; the weekly one first filters the
 * cards and keeps only some. The outcome depends on the cards, the user and the clock, and nothing
 * is stored between calls.
 */
import { createHash } from 'node:crypto';
import type { Arrangement } from '../content/types';
import type { User } from '../database';
import type { Context } from '../graphql/context';
import { dayOf, timeZoneOf } from '../timeZones';
import type { Card } from './cards';
import { mealPlans } from './mealPlans';
import { programs } from './programs';
import { isPublished } from './publication';
import { recipes } from './recipes';
import { videos } from './videos';

type Caller = Pick<Context, 'now' | 'user'>;

const SESSIONS_OF_A_REGULAR = 8;

/** Whether the user has trained often enough to be past the beginning. */
export const isRegular = (user: User | undefined) => (user?.doneSessions.length ?? 0) >= SESSIONS_OF_A_REGULAR;

/**
 * Popularity is negated because `sortBy` puts the smallest first. For a user, a finished program
 * sinks below the unfinished ones however well it fits, and popularity only settles what the other
 * figures leave equal.
 */
const arrangements: Record<Arrangement, (cards: Card[], caller: Caller) => Card[]> = {
  FOR_USER: (cards, caller) =>
    sortBy(cards, card => [
      hasFinished(card, caller.user),
      distanceToLevel(card, caller.user),
      isAnnounced(card, caller),
      -popularityOf(card),
    ]),
  POPULAR: (cards, caller) => sortBy(cards, card => [isAnnounced(card, caller), -popularityOf(card)]),
  OF_THE_WEEK: chooseForThisWeek,
};

export function arrange(cards: Card[], arrangement: Arrangement | undefined, caller: Caller) {
  // Without an arrangement the cards keep the order they were given in, announced ones included.
  return arrangement ? arrangements[arrangement](cards, caller) : cards;
}

/** By the first figure, smallest first; where it is the same, by the next one. Equals stay in their order. */
function sortBy(cards: Card[], figuresOf: (card: Card) => (number | boolean)[]) {
  return cards
    .map(card => ({ card, figures: figuresOf(card).map(Number) }))
    .sort((one, other) => {
      // The first difference that isn't zero decides. If there is none, 0 leaves both cards in
      // place, as the sort is stable.
      const difference = one.figures.map((figure, index) => figure - other.figures[index]).find(Boolean);
      return difference ?? 0;
    })
    .map(({ card }) => card);
}

const isAnnounced = ({ publication }: Card, caller: Caller) => !isPublished(publication, caller);

const hasFinished = ({ key }: Card, user: User | undefined) =>
  user?.finishedPrograms.some(({ programId }) => programId === key) ?? false;

/** How many people do it. Nobody counts who cooks what. */
function popularityOf({ kind, key }: Card) {
  if (kind === 'VIDEO') return videos.get(key).viewCount;
  if (kind === 'PROGRAM') return programs.get(key).enrolledUserCount;
  return kind === 'MEAL_PLAN' ? mealPlans.get(key).enrolledUserCount : 0;
}

/** As the catalogue words them, rising. */
const INTENSITIES = ['Gentle', 'Moderate', 'Intense', 'Very intense'];

/** Between which intensities each level lies, as the questionnaire names them. */
const LEVELS = new Map([
  ['level-beginner', 0.5],
  ['level-intermediate', 1.5],
  ['level-advanced', 2.5],
]);

/**
 * Levels lie halfway between two intensities, so a beginner at 0.5 is as near to Gentle (0) as to
 * Moderate (1), and 1.5 away from Intense (2). Other kinds get 0, which leaves them to the next
 * figures.
 */
function distanceToLevel({ kind, key }: Card, user: User | undefined) {
  if (kind !== 'PROGRAM') return 0;
  const answer = user?.recommendationAnswers?.find(({ questionId }) => questionId === 'level')?.choicesIds[0] ?? '';
  // Without a known answer, the number of sessions done stands in for the level.
  const level = LEVELS.get(answer) ?? (isRegular(user) ? 1.5 : 0.5);
  return Math.abs(INTENSITIES.indexOf(programs.get(key).intensity.en) - level);
}

const SEASONS = ['winter', 'spring', 'summer', 'autumn'];
const CARDS_OF_A_WEEK = 8;
const DAY = 86_400_000;

/** What is in season, or always is, in an order of each week's own. */
function chooseForThisWeek(cards: Card[], caller: Caller) {
  const today = dayOf(new Date(caller.now()), timeZoneOf({ timezone: caller.user?.timezone ?? null }));
  // Shifting by one month puts December with January and February: December gives 12 % 12 = 0,
  // winter, and July gives 7 / 3, rounded down to 2, summer.
  const season = SEASONS[Math.floor(((new Date(today).getUTCMonth() + 1) % 12) / 3)];
  // Day 0 of the epoch was a Thursday, so adding 3 makes the number change on Mondays. 2026-06-29
  // to 2026-07-05 all give 2948.
  const week = Math.floor((Date.parse(today) / DAY + 3) / 7);
  // Looks the key up among the recipes, which throws for other keys, so this arrangement suits
  // recipe cards only. A recipe without a season tag fits all year.
  const isInSeason = ({ key }: Card) => {
    const seasons = recipes.get(key).recipeTags.filter(({ tag }) => tag.type === 'SEASON');
    return seasons.length === 0 || seasons.some(({ tag }) => tag.id === season);
  };
  // A hash of week and key looks shuffled but stays the same all week, without anything being
  // saved.
  const placeOf = ({ key }: Card) => createHash('sha1').update(`${week} ${key}`).digest().readUInt32BE();
  const candidates = cards.filter(card => isInSeason(card) && !isAnnounced(card, caller));
  return sortBy(candidates, card => [placeOf(card)]).slice(0, CARDS_OF_A_WEEK);
}
