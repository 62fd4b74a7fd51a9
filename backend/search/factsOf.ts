/*
 * Works out by which tags, coaches and texts a catalogue card can be found. factsOf picks the
 * collector for the kind of card; the collectors derive tag ids from the content's own values and
 * pass them to withTags, which adds the names of those tags to the texts. Results are remembered
 * by card id, so later searches don't work them out again.
 */
import type { Card } from '../catalogue/cards';
import { type Program, programs } from '../catalogue/programs';
import { recipes } from '../catalogue/recipes';
import { tags } from '../catalogue/tags';
import { type Video, videos } from '../catalogue/videos';
import type { Text } from '../content/types';

/** What a content can be found by. */
export type Facts = { tagIds: Set<string>; coaches: { id: string; name: string }[]; texts: Text[] };

/**
 * Never emptied, so a content that changed while the process runs would keep its old facts.
 */
const known = new Map<string, Facts>();

export function factsOf(card: Card): Facts {
  const facts = known.get(card.id) ?? collectFacts(card);
  known.set(card.id, facts);
  return facts;
}

function collectFacts({ kind, key }: Card): Facts {
  if (kind === 'VIDEO') return factsOfVideo(videos.get(key));
  if (kind === 'PROGRAM') return factsOfProgram(programs.get(key));
  return kind === 'RECIPE' ? factsOfRecipe(recipes.get(key)) : { tagIds: new Set(), coaches: [], texts: [] };
}

function withTags(tagIds: string[], more: Omit<Facts, 'tagIds'>): Facts {
  const names = tagIds
    .map(tags.get)
    .flatMap(({ displayName, longDisplayName }) => [displayName, longDisplayName ?? []]);
  // flat drops the empty list that stands in for a missing long name.
  return { ...more, tagIds: new Set(tagIds), texts: [...names.flat(), ...more.texts] };
}

/** The tag of a series that a number falls into: up to the first bound, up to the second, beyond. */
const sizeOf = (value: number, [small, medium]: [number, number]) => {
  if (value <= small) return 'SHORT';
  return value <= medium ? 'MEDIUM' : 'LONG';
};

function factsOfVideo({ exerciseTags, durationInSeconds, intensityLevel, coaches }: Video) {
  // 899 seconds is the last SHORT value; 900 to 1500 are MEDIUM, 1501 is LONG.
  const duration = sizeOf(durationInSeconds, [15 * 60 - 1, 25 * 60]);
  const tagIds = exerciseTags.map(({ id }) => id);
  return withTags([...tagIds, `PROGRAM_SESSIONS_DURATION_${duration}`, `INTENSITY_${intensityLevel}`], {
    coaches,
    texts: [],
  });
}

function factsOfProgram(program: Program) {
  const { macroObjectives, requiredTools, weeks, intensity, bodyZones, landscapePresentationVideo, coaches } = program;
  const disciplines = landscapePresentationVideo.exerciseTags.filter(({ type }) => type === 'DISCIPLINE');
  // The first week stands for all: three regular sessions in it give PROGRAM_SESSIONS_FREQUENCY_3.
  const sessionsAWeek = weeks[0].sessions.filter(({ type }) => type === 'REGULAR').length;
  // The intensity is matched to its tag by the English name. If none matches, the program gets no
  // intensity tag.
  const intensityTag = tags.all.find(
    ({ type, displayName }) => type === 'INTENSITY' && displayName.en === intensity.en,
  );
  const tagIds = [
    ...[...disciplines, ...macroObjectives, ...requiredTools].map(({ id }) => id),
    `PROGRAM_LENGTH_${sizeOf(weeks.length, [2, 4])}`,
    `PROGRAM_SESSIONS_FREQUENCY_${sessionsAWeek}`,
    ...(intensityTag ? [intensityTag.id] : []),
  ];
  return withTags(tagIds, { coaches, texts: [bodyZones] });
}

function factsOfRecipe(recipe: ReturnType<typeof recipes.get>) {
  const { recipeTags, preparationTime, cookingTime = 0, restingTime = 0, ingredientsGroups } = recipe;
  const minutes = preparationTime + cookingTime + restingTime;
  const ingredients = ingredientsGroups.flatMap(({ recipeIngredients }) => recipeIngredients);
  // The limits add up: 12 minutes gets both tags, 25 only ready-in-30-minutes.
  const tagIds = [
    ...recipeTags.map(({ tag }) => tag.id),
    ...[15, 30].filter(limit => minutes <= limit).map(limit => `ready-in-${limit}-minutes`),
  ];
  return withTags(tagIds, { coaches: [], texts: ingredients.map(({ ingredient }) => ingredient.displayName) });
}
