/*
 * Holds the planner's GraphQL operations and the fragments they share. The query for a range of
 * days and the three mutations select days through one fragment, so the answer to a change has the
 * same shape as the days that were first loaded. What stands behind an event isn't part of a day:
 * the day gives a contentId, and a query of its own fetches the content by it.
 */
import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { ProgramProgressFragment } from '~/features/programs/progressDocuments';
import { RecipeTagsFragment } from '~/features/recipes/documents';

/** A day with its events, as every answer of the planner gives it. */
export const plannedDayWithoutContentFragment = graphql(`
  fragment PlannedDayWithoutContent on PlannedDay {
    id
    day
    eventsList {
      __typename
      id
      day
      ... on PlannerProgramEvent { contentId isValidated }
      ... on PlannerRecipeEvent { contentId }
      ... on PlannerVideoEvent { contentId sessionId programId isValidated }
    }
  }
`);

/**
 * Its events are told apart by __typename. Recipe events carry no isValidated, which
 * plannedDays.ts relies on to tell what can be validated.
 */
export type PlannedDay = FragmentOf<typeof plannedDayWithoutContentFragment>;

export const GET_PLANNED_EVENTS_WITHOUT_CONTENTS = graphql(
  `query getPlannedEvents($startDay: Day!, $endDay: Day!) {
    me {
      id
      plannedEvents(endDay: $endDay, startDay: $startDay) { plannedDays { id ...PlannedDayWithoutContent } }
    }
  }`,
  [plannedDayWithoutContentFragment],
);

/** How a refused change is told and recorded. */
export const refusedAs = (context: string) => ({ context: { refusal: { errorMessageKey: 'UNKNOWN_RETRY', context } } });

export const createPlannerEventsMutation = graphql(
  `mutation createPlannerEvents($input: CreatePlannerEventsInput!) {
    createPlannerEvents(input: $input) { updatedDays { id ...PlannedDayWithoutContent } }
  }`,
  [plannedDayWithoutContentFragment],
);

/**
 * EventActions passes updatedDays on once the deletion has gone through, so the days needn't be
 * worked out on the device.
 */
export const DELETE_PLANNER_EVENT = graphql(
  `mutation deletePlannerEvent($input: DeletePlannerEventInput!) {
    deletePlannerEvent(input: $input) { updatedDays { id ...PlannedDayWithoutContent } }
  }`,
  [plannedDayWithoutContentFragment],
);

/**
 * Takes the event's id and its new day. The answer is a list, which has room for both the day left
 * and the day reached.
 */
export const updatePlannerEventMutation = graphql(
  `mutation updatePlannerEvent($input: UpdatePlannerEventInput!) {
    updatePlannerEvent(input: $input) { updatedDays { id ...PlannedDayWithoutContent } }
  }`,
  [plannedDayWithoutContentFragment],
);

/**
 * Uses $withMyEnrollmentStatus without declaring it, so each operation that spreads this fragment
 * has to declare that variable, as EventContent below does. With false, myEnrollmentStatus is
 * absent from the answer.
 */
const EVENT_CONTENT_FRAGMENT = graphql(
  `fragment EventContentFragment on Content {
    id
    thumbnailUrl
    displayName { id ...BaseTranslation }
    program {
      id
      image { id ...BaseImage }
      title { id ...BaseTranslation }
      myEnrollmentStatus @include(if: $withMyEnrollmentStatus)
    }
    video { id thumbnailImage { id ...BaseImage } durationInSeconds }
    recipe {
      id
      displayName { id ...BaseTranslation }
      thumbnail { id ...BaseImage }
      preparationTime
      cookingTime
      restingTime
      defaultServings
      ...RecipeTags
    }
  }`,
  [BaseTranslationFragment, BaseImageFragment, RecipeTagsFragment],
);

/**
 * The kind of a content shows in which of program, video and recipe is filled; the event card
 * tests them one after the other.
 */
export type EventContent = FragmentOf<typeof EVENT_CONTENT_FRAGMENT>;

/** What stands behind an event of the planner. */
export const EVENT_CONTENT_QUERY = graphql(
  `query EventContent($id: ID!, $withMyEnrollmentStatus: Boolean!) {
    content(id: $id) { id ...EventContentFragment }
  }`,
  [EVENT_CONTENT_FRAGMENT],
);

export const MY_PROGRAM_FULL_PROGRESSION = graphql(
  `query myProgramFullProgression($programId: ID!) {
    program(id: $programId) {
      id
      expectedSessionCount
      expectedRegularSessionCount
      myEnrollmentStatus
      ...ProgramProgress
    }
  }`,
  [ProgramProgressFragment],
);
