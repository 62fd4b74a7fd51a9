import { useCallback } from 'react';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { createPlannerEventsMutation, refusedAs } from '../documents';
import type { PlannerEventTypename } from '../plannedDays';
import { useFollowPlannerChange } from '../useFollowPlannerChange';

/** A video may be planned from the page of a program or a session. */
export type PlannedContent = { contentId: string; programId?: string; sessionId?: string };

function toEventInput({ contentId, programId, sessionId }: PlannedContent, type: PlannerEventTypename, day: string) {
  if (type === 'PlannerProgramEvent') return { program: { contentId, day } };
  if (type === 'PlannerRecipeEvent') return { recipe: { contentId, day } };
  return { video: { contentId, programId, sessionId, day } };
}

/** Gives the function that plans a content on each of the days ("yyyy-MM-dd"). It tells whether the server has done so. */
export function useAddPlannerEvents() {
  const [createEvents, { isLoading }] = useChange(createPlannerEventsMutation, refusedAs('planner event creation'));
  const followChange = useFollowPlannerChange();

  const addEventsToPlanner = useCallback(
    async (content: PlannedContent, eventType: PlannerEventTypename, days: readonly string[]) => {
      // The same days in another order would count as another change, and be planned twice.
      const dates = [...days].sort();
      const events = dates.map(day => toEventInput(content, eventType, day));
      const { data } = await createEvents({ input: { events } });
      if (!data) return false;
      followChange(data.createPlannerEvents.updatedDays);
      void analytics.logPlanEvent({ eventType, dates });
      return true;
    },
    [createEvents, followChange],
  );
  return { addEventsToPlanner, isAddingEvents: isLoading };
}
