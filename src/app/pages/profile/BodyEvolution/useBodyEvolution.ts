import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { GET_SEVEN_DAYS_BODY_MEASUREMENT } from '~/features/body/documents';
import { useMyEvolutionData } from '~/features/body/useMyEvolutionData';
import type { BodyEvolutionViewMode } from '~/features/body/useSaveBodyPartData';

type Days = {
  selectedDay: string;
  lastOfDisplayedDays: string;
  /** As the page knows it: midnight must not take the fields away from who is writing. */
  today: string;
};

/** The chosen set of values, and for the current ones those of the selected day. */
export function useBodyEvolution({ selectedDay, lastOfDisplayedDays, today }: Days) {
  const { i18n } = useLingui();
  const [bodyEvolutionViewMode, selectViewMode] = useState<BodyEvolutionViewMode>('STARTING_POINT');
  const latest = useMyEvolutionData(true);
  // This week's are among the latest.
  const isThisWeek = lastOfDisplayedDays === today;
  const week = useQuery(GET_SEVEN_DAYS_BODY_MEASUREMENT, {
    variables: { endDate: lastOfDisplayedDays },
    skip: isThisWeek,
  });

  const days = isThisWeek ? latest.bodyMeasurements : week.data?.me?.sevenDaysBodyMeasurements;
  const records = {
    STARTING_POINT: latest.bodyStartingPoint,
    OBJECTIVE: latest.bodyObjective,
    CURRENT: days?.find(({ measurementCalendarDate }) => measurementCalendarDate === selectedDay),
  };
  const bodyEvolutionViewModeButtons: { key: BodyEvolutionViewMode; title: string }[] = [
    { key: 'STARTING_POINT', title: i18n._('Starting point') },
    { key: 'OBJECTIVE', title: i18n._('Objectives') },
    { key: 'CURRENT', title: i18n._('Monitoring') },
  ];

  return {
    bodyDataToDisplay: records[bodyEvolutionViewMode],
    measuredDays: latest.bodyMeasurements?.flatMap(({ measurementCalendarDate }) => measurementCalendarDate ?? []),
    isLoading: latest.isLoading || (week.loading && !week.data),
    /** Asks again for what has failed to load. */
    retry: latest.retry || (week.error && !week.data && week.refetch),
    bodyEvolutionViewModeButtons,
    bodyEvolutionViewMode,
    setBodyEvolutionViewMode(viewMode: BodyEvolutionViewMode) {
      void analytics.logMyBodyEvolutionViewModeChange({ viewMode });
      selectViewMode(viewMode);
    },
  };
}
