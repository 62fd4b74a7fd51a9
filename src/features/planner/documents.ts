import { type FragmentOf, graphql } from '~/core/graphql';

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

export const createPlannerEventsMutation = graphql(
  `mutation createPlannerEvents($input: CreatePlannerEventsInput!) {
    createPlannerEvents(input: $input) { updatedDays { id ...PlannedDayWithoutContent } }
  }`,
  [plannedDayWithoutContentFragment],
);
