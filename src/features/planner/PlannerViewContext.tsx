import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { dateService } from '~/core/dates/dateService';

type PlannerView = {
  /** "yyyy-MM-dd" */
  plannerSelectedDay: string;
  setPlannerSelectedDay: (day: string) => void;
};

const PlannerViewContext = createContext<PlannerView | null>(null);

/** The day that all views of the planner show. Each run of the app begins with today. */
export function PlannerViewProvider({ children }: { children: ReactNode }) {
  const [plannerSelectedDay, setPlannerSelectedDay] = useState(dateService.getToday);
  const view = useMemo(() => ({ plannerSelectedDay, setPlannerSelectedDay }), [plannerSelectedDay]);
  return <PlannerViewContext.Provider value={view}>{children}</PlannerViewContext.Provider>;
}

export function usePlannerViewContext() {
  const view = useContext(PlannerViewContext);
  if (!view) throw new Error('usePlannerViewContext must be used within a PlannerViewProvider');
  return view;
}
