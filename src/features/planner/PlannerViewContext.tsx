import {
  createContext,
  type ReactNode,
  type RefObject,
  useCallback,
  useContext,
  useMemo,
  useRef,
  useState,
} from 'react';
import { dateService } from '~/core/dates/dateService';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';

type PlannerView = {
  /** "yyyy-MM-dd" */
  plannerSelectedDay: string;
  setPlannerSelectedDay: (day: string) => void;
  /** The calendar day on which a view of the planner was last seen. */
  knownToday: RefObject<string>;
};

const PlannerViewContext = createContext<PlannerView | null>(null);

/** The day that all views of the planner show. Each run of the app begins with today. */
export function PlannerViewProvider({ children }: { children: ReactNode }) {
  const [plannerSelectedDay, setPlannerSelectedDay] = useState(dateService.getToday);
  const knownToday = useRef(plannerSelectedDay);
  const view = useMemo(() => ({ plannerSelectedDay, setPlannerSelectedDay, knownToday }), [plannerSelectedDay]);
  return <PlannerViewContext.Provider value={view}>{children}</PlannerViewContext.Provider>;
}

export function usePlannerViewContext() {
  const view = useContext(PlannerViewContext);
  if (!view) throw new Error('usePlannerViewContext must be used within a PlannerViewProvider');
  return view;
}

/** The user's choice of a day holds until the next day comes. */
export function useReturnToToday() {
  const { setPlannerSelectedDay, knownToday } = usePlannerViewContext();
  useFocusedAndActiveEffect(
    useCallback(() => {
      const today = dateService.getToday();
      if (today === knownToday.current) return;
      knownToday.current = today;
      setPlannerSelectedDay(today);
    }, [setPlannerSelectedDay, knownToday]),
  );
}
