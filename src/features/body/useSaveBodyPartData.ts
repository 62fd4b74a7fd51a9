import { getStoredRequests } from '~/core/client/storedRequests';
import { useChange } from '~/core/client/useChange';
import { dateService } from '~/core/dates/dateService';
import { identity } from '~/platform/identity';
import type { BodyValues } from './bodyParts';
import {
  GRAPH_DATA_LIMIT,
  SAVE_MY_BODY_MEASUREMENT,
  SAVE_MY_BODY_OBJECTIVE,
  SAVE_MY_BODY_STARTING_POINT,
} from './documents';

/** Which of the user's sets of values is shown or written. The current one is that of a day. */
export type BodyEvolutionViewMode = 'STARTING_POINT' | 'OBJECTIVE' | 'CURRENT';

type Options = {
  bodyEvolutionViewMode: BodyEvolutionViewMode;
  calendarDate: string;
  /** The last day of the week that the page shows: its measurements are brought up to date too. */
  lastOf7Days?: string;
};

/** A save outlives the app, and gives way to the next one of the same set: that one takes along what is still to be sent. */
async function getUnsentValues(place: string): Promise<BodyValues> {
  const stored = await getStoredRequests().catch(() => []);
  const unsent = stored.find(request => request.place === place && request.uid === identity.currentUser?.uid);
  return unsent?.variables.bodyMeasurement ?? unsent?.variables;
}

/** Saves values: what is left out stays, null clears. Tells whether it succeeded; of a failure the user has been told. */
export function useSaveBodyPartData({ bodyEvolutionViewMode, calendarDate, lastOf7Days }: Options) {
  const [saveMeasurement, measurement] = useChange(SAVE_MY_BODY_MEASUREMENT);
  const [saveObjective, objective] = useChange(SAVE_MY_BODY_OBJECTIVE);
  const [saveStartingPoint, startingPoint] = useChange(SAVE_MY_BODY_STARTING_POINT);

  async function saveBodyPartData(changed: BodyValues) {
    const target = bodyEvolutionViewMode === 'CURRENT' ? calendarDate : bodyEvolutionViewMode;
    const options = { place: `body ${target}` };
    const values = { ...(await getUnsentValues(options.place)), ...changed };
    if (bodyEvolutionViewMode === 'OBJECTIVE') return !!(await saveObjective(values, options)).data;
    if (bodyEvolutionViewMode === 'STARTING_POINT') return !!(await saveStartingPoint(values, options)).data;
    const variables = {
      bodyMeasurement: values,
      measurementCalendarDate: calendarDate,
      bodyMeasurementsLimit: GRAPH_DATA_LIMIT,
      bodyMeasurementsOffset: 0,
      endDate: lastOf7Days ?? calendarDate,
      // The week that ends today is read from the latest measurements.
      shouldGetSevenDaysData: !!lastOf7Days && lastOf7Days !== dateService.getToday(),
    };
    return !!(await saveMeasurement(variables, options)).data;
  }

  return { saveBodyPartData, isUpdating: measurement.isLoading || objective.isLoading || startingPoint.isLoading };
}
