/*
 * Asks the server for the recipe events of the next two weeks and flattens the days into a list of
 * recipes, each with its content and day. The range follows the current day, so a new day leads to
 * a new query. The list is worked out again only when the fetched days change.
 */
import { useQuery } from '@apollo/client/react';
import { addWeeks } from 'date-fns';
import { useMemo } from 'react';
import { dateService } from '~/core/dates/dateService';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import { graphql, type ResultOf } from '~/core/graphql';
import { AppListRecipeFragment } from '~/features/catalogue/documents';

/** The days' ids are left out on purpose: the planner would take these days, which lack its other events, for its own. */
export const GET_PLANNED_RECIPE_EVENTS_WITH_CONTENTS = graphql(
  `query getPlannedRecipeEventsWithContents($startDay: Day!, $endDay: Day!) {
    me {
      id
      plannedEvents(endDay: $endDay, startDay: $startDay, type: RECIPE) {
        plannedDays {
          day
          eventsList {
            __typename
            id
            ... on PlannerRecipeEvent {
              content { id recipe { id ...AppListRecipe } publicationDate isFavorite }
            }
          }
        }
      }
    }
  }`,
  [AppListRecipeFragment],
);

/**
 * Taken from the query itself, so the type follows each change of the selected fields.
 */
type PlannedDays = NonNullable<
  ResultOf<typeof GET_PLANNED_RECIPE_EVENTS_WITH_CONTENTS>['me']
>['plannedEvents']['plannedDays'];

const WEEKS = 2;

/** What the user has planned to cook from today on, each recipe once, on its first day. */
export function usePlannerRecipes() {
  const today = useRerenderOnDayChange();
  // With WEEKS = 2, a list opened on 1 March ends on 15 March.
  const endDay = dateService.formatToCalendarDate(addWeeks(dateService.parseDate(today), WEEKS));
  const { data, loading, error, refetch } = useQuery(GET_PLANNED_RECIPE_EVENTS_WITH_CONTENTS, {
    variables: { startDay: today, endDay },
  });
  const plannedDays = data?.me?.plannedEvents.plannedDays;
  // Stays undefined until there is data, which the page needs to tell "not loaded yet" from an
  // empty list.
  const plannerRecipeContents = useMemo(() => plannedDays && listRecipes(plannedDays), [plannedDays]);
  return { plannerRecipeContents, loading, error, refetch };
}

function listRecipes(plannedDays: PlannedDays) {
  const planned = plannedDays.flatMap(({ day, eventsList }) =>
    eventsList.flatMap(event => {
      // The type check also narrows the union, as content is selected on PlannerRecipeEvent alone.
      // An event without a recipe is dropped.
      if (event.__typename !== 'PlannerRecipeEvent' || !event.content.recipe) return [];
      return [{ day, recipeContent: event.content, recipe: event.content.recipe }];
    }),
  );
  // Keeps an entry only where it is the first with its recipe id. For dal (day 1), soup (day 1),
  // dal (day 3), the last finds index 0, not its own 2, and goes. Which day survives thus depends
  // on the order of plannedDays.
  return planned.filter(({ recipe }, index) => planned.findIndex(other => other.recipe.id === recipe.id) === index);
}
